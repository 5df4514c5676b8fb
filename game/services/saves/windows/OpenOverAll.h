#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/Canvas.h"

// For the windows of signing in and loading, which cover even a comic.
inline void OpenOverAll(AWindowBase& window) {
  window.Opening.Add(Ref(&window), [](IWindow& opening) { opening.Canvas()->sortingLayer = "Comics"; });
}
