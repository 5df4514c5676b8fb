#pragma once
#include "runtime/graphics/follow/CameraExtension.h"
#include "runtime/graphics/follow/VirtualCamera.h"

// After the world has been moved the camera jumps to its target, where it would glide across the whole level.
class WarpResetExtension : public CameraExtension {
 public:
  FIELDS(WarpResetExtension, CameraExtension)

  void Wrapped() { wrapped = true; }
  void AfterStage(VirtualCamera& camera, CameraStage, CameraState&, float) override {
    if (std::exchange(wrapped, false)) camera.Jump();
  }

 private:
  bool wrapped = false;
};
