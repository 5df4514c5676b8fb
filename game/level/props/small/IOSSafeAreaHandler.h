#pragma once
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/input/Screen.h"

// Knows where the part of the screen begins that no notch hides.
class IOSSafeAreaHandler : public Component {
 public:
  bool checkParentCanvas = false;  // it answers in units of the canvas, not in pixels
  FIELDS(IOSSafeAreaHandler, Component, checkParentCanvas)

  float GetSafeZoneX() const {
    Ref<Canvas> canvas = checkParentCanvas ? GetAbove<Canvas>() : nullptr;
    float edge = Screen::safeArea.x;
    return canvas ? edge / static_cast<float>(Screen::width) * RectTransform::Of(canvas->transform).Width() : edge;
  }
};
