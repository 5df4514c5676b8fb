#pragma once
#include "runtime/graphics/follow/CameraState.h"
#include "runtime/object/Component.h"

// A view that the real camera may take: the CameraBrain shows the active one of the highest priority. It follows a
// target; without one it stays where its object is put.
class VirtualCamera : public Component {
 public:
  int priority = 10;
  Ref<Transform> follow;
  float size = 5;             // half the height that it shows
  Vector3 offset{0, 0, -10};  // from the target
  Vector2 damping{1, 1};      // seconds in which it all but catches up, across and up
  FIELDS(VirtualCamera, Component, priority, follow, size, offset, damping)

  // In the order in which they were activated.
  static const std::vector<VirtualCamera*>& AllActive();

  const CameraState& State() const { return state; }
  // The next update goes straight to the target, without damping.
  void Jump() { jumps = true; }
  // The target was put elsewhere with the whole world: the view goes along, and keeps its lag.
  void Shift(Vector3 way);
  void Update(float seconds);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void FollowTarget(float seconds);

  CameraState state;
  Vector3 followed;  // before the extensions, whose changes must not add up from frame to frame
  bool jumps = true;
};
