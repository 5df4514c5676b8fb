#include "runtime/input/WorldTaps.h"

#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Loop.h"

namespace {
Ref<SceneObject> tapped;  // from the press to the release

Ref<SceneObject> TappableUnderPointer() {
  Ref<Camera> camera = Camera::Main();
  if (!camera) return nullptr;
  auto depth = [&](Ref<SceneObject> object) { return Dot(object->transform.Position(), camera->transform.Forward()); };
  Ref<SceneObject> foremost;
  for (const Ref<Collider>& collider : Physics::OverlapPoint(camera->ScreenToWorld(Input::Pointer())))
    if (collider->Get<ITappable>() && (!foremost || depth(collider->object) <= depth(foremost)))
      foremost = collider->object;
  return foremost && !Touchables::IsPointerOverInterface() ? foremost : nullptr;
}

void TellTapped(void (ITappable::*callback)()) {
  if (!tapped || !tapped->IsActive()) return;
  for (const Ref<ITappable>& each : tapped->GetAll<ITappable>())
    if (each) Guarded("tap", [&] { ((*each).*callback)(); });
}

void FollowTaps() {
  if (Input::PointerDown()) {
    tapped = TappableUnderPointer();
    TellTapped(&ITappable::OnTapDown);
  } else if (Input::PointerReleased() && tapped) {
    bool isCancelled = Input::Touches().front().phase == TouchPhase::Cancelled;
    if (!isCancelled && TappableUnderPointer() == tapped) TellTapped(&ITappable::OnTap);
    TellTapped(&ITappable::OnTapUp);
    tapped = nullptr;
  }
}

const bool followsTaps = Loop::Hook(Loop::Phase::Taps, &FollowTaps);
}  // namespace
