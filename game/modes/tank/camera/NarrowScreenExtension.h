#pragma once
#include "runtime/graphics/follow/CameraExtension.h"
#include "runtime/input/Screen.h"

// Holds the camera back on a tablet, whose screen would cut off the tank's rear.
class NarrowScreenExtension : public CameraExtension {
 public:
  float widestAspect = 1.4f, setBack = 0;
  FIELDS(NarrowScreenExtension, CameraExtension, widestAspect, setBack)

  void AfterStage(VirtualCamera&, CameraStage stage, CameraState& state, float) override {
    if (stage == CameraStage::Body && Screen::Aspect() < widestAspect) state.position.x -= setBack;
  }
};
