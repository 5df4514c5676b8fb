#pragma once
#include "runtime/network/Download.h"
#include "runtime/time/Loop.h"

// A frame of a test that has started the whole game. Its bundles come by downloads, which take real time: unless they
// are waited for, the machine's speed decides in which frame they arrive.
inline void WholeGameFrame(float seconds) {
  Download::FinishAll();
  Loop::Frame(seconds);
}
