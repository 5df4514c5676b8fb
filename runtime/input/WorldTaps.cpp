/*
 * Turns touches into taps on objects in the world. Hooked into the loop's Taps phase, it goes
 * through the frame's touches, finds the foremost tappable object under a new one and keeps it,
 * with the press number, until the release. One press is followed at a time, so a new one first
 * ends the old.
 */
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
int tapping = 0;          // the press that holds it

Ref<SceneObject> TappableAt(Vector2 pixel) {
  Ref<Camera> camera = Camera::Main();
  if (!camera) return nullptr;
  auto depth = [&](Ref<SceneObject> object) { return Dot(object->transform.Position(), camera->transform.Forward()); };
  Ref<SceneObject> foremost;
  // At equal depth the later collider wins, because of the <=.
  for (const Ref<Collider>& collider : Physics::OverlapPoint(camera->ScreenToWorld(pixel)))
    if (collider->Get<ITappable>() && (!foremost || depth(collider->object) <= depth(foremost)))
      foremost = collider->object;
  return foremost && Touchables::At(pixel).empty() ? foremost : nullptr;
}

void TellTapped(void (ITappable::*callback)()) {
  if (!tapped || !tapped->IsActive()) return;
  for (const Ref<ITappable>& each : tapped->GetAll<ITappable>())
    if (each) Guarded("tap", [&] { ((*each).*callback)(); });
}

void LetGo() {
  TellTapped(&ITappable::OnTapUp);
  tapped = nullptr;
}

// The latest finger counts: an earlier one may be a thumb that only holds the phone.
void FollowTaps() {
  // Goes through a copy, so that a callback which changes the list cannot upset the loop.
  for (const Touch& touch : std::vector<Touch>(Input::Touches())) {
    if (touch.phase == TouchPhase::Began) {
      LetGo();
      tapped = TappableAt(touch.position);
      tapping = touch.press;
      TellTapped(&ITappable::OnTapDown);
    } else if (touch.press == tapping && (touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Cancelled)) {
      // Has to come before LetGo, which forgets the object.
      if (touch.phase == TouchPhase::Ended && TappableAt(touch.position) == tapped) TellTapped(&ITappable::OnTap);
      LetGo();
    }
  }
}

const bool followsTaps = Loop::Hook(Loop::Phase::Taps, &FollowTaps);
}  // namespace
