#pragma once
#include "runtime/graphics/follow/CameraState.h"
#include "runtime/object/Component.h"

class VirtualCamera;

ENUM(CameraStage, Body, Finalize)

// Stands beside a virtual camera and, while enabled, has a say in what that shows: after it has followed its target
// (Body), and once more when all extensions have had theirs (Finalize).
class CameraExtension : public Component {
 public:
  FIELDS(CameraExtension, Component)
  virtual void AfterStage(VirtualCamera& camera, CameraStage stage, CameraState& state, float seconds) = 0;
};
