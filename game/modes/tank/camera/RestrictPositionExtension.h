/*
 * Once the Body stage has placed the camera, clamps its x between two bounds and puts its z at a
 * fixed depth.
 */
#pragma once
#include "runtime/graphics/follow/CameraExtension.h"

// Keeps the camera between the two ends of the level.
class RestrictPositionExtension : public CameraExtension {
 public:
  float MinBoundXPosition = -1, MaxBoundXPosition = -1;
  FIELDS(RestrictPositionExtension, CameraExtension, MinBoundXPosition, MaxBoundXPosition)

  void AfterStage(VirtualCamera&, CameraStage stage, CameraState& state, float) override {
    if (stage != CameraStage::Body) return;
    // The upper bound is applied last and wins if the two cross; with both at -1, x is -1.
    state.position.x = std::min(std::max(state.position.x, MinBoundXPosition), MaxBoundXPosition);
    state.position.z = depth;
  }

 private:
  static constexpr float depth = -150;
};
