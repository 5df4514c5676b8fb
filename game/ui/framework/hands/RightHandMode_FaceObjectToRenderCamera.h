#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"

namespace UI::RightHandedMode {

// Turns a pooled object with the camera or canvas that shows it, so that it is never read from behind.
class RightHandMode_FaceObjectToRenderCamera : public Component, public IPoolable {
 public:
  Ref<Transform> target;  // none: its own
  FIELDS(RightHandMode_FaceObjectToRenderCamera, Component, target)

  void OnCreated() override {
    if (!target) target = transform;
    initialEulerAngles = target->Angles();
  }

  void InitOnGotFromPool() override {
    Vector3 angles = target->Angles();
    target->SetAngles({angles.x, initialEulerAngles.y + Viewer().Angles().y, angles.z});
    Got();
  }

  void DisposeOnReturnedToPool() override {
    target->SetAngles(initialEulerAngles);
    Returned();
  }

 private:
  const Transform& Viewer() const {
    std::vector<Ref<Canvas>> canvases = target->GetAllAbove<Canvas>(Inactive::Skip);
    if (canvases.empty() || canvases.back()->mode == CanvasMode::World) return Camera::Main()->transform;
    return canvases.back()->transform;
  }

  Vector3 initialEulerAngles;
};

}  // namespace UI::RightHandedMode
