/*
 * Keeps the list of active views and works out what each one shows. An update first moves the
 * followed place towards the target, then lets the extensions change a copy of it. The followed
 * place itself stays free of their changes.
 */
#include "runtime/graphics/follow/VirtualCamera.h"

#include "runtime/graphics/follow/CameraExtension.h"
#include "runtime/physics/Smoothing.h"

namespace {
std::vector<VirtualCamera*> activeViews;

// After the damping time a hundredth of the way is left, however long the frames are.
float CaughtUp(float damping, float seconds) { return damping > 0 ? 1 - std::pow(0.01f, seconds / damping) : 1; }
}  // namespace

const std::vector<VirtualCamera*>& VirtualCamera::AllActive() { return activeViews; }

void VirtualCamera::OnEnabled() {
  activeViews.push_back(this);
  state = {transform.Position(), size};
  Jump();
}
void VirtualCamera::OnDisabled() { std::erase(activeViews, this); }

void VirtualCamera::Shift(Vector3 way) {
  followed += way;
  state.position += way;
  transform.SetPosition(transform.Position() + way);
}

void VirtualCamera::Update(float seconds) {
  FollowTarget(seconds);
  state = {followed, size};
  std::vector<Ref<CameraExtension>> extensions = GetAll<CameraExtension>();
  for (CameraStage stage : {CameraStage::Body, CameraStage::Finalize})
    for (const Ref<CameraExtension>& extension : extensions)
      if (extension->Enabled()) extension->AfterStage(*this, stage, state, seconds);
  // Without a target the transform is what the next update starts from, so writing the changes of
  // the extensions into it would add them up.
  if (follow) transform.SetPosition(state.position);
}

void VirtualCamera::FollowTarget(float seconds) {
  if (!follow) {
    followed = transform.Position();
    return;
  }
  // A camera that went by the physics steps would make it tremble.
  Vector3 goal = Smoothing::PlaceOf(*follow) + offset;
  // Once there, the damping below has no way left to cover.
  if (std::exchange(jumps, false)) followed = goal;
  followed = {Lerp(followed.x, goal.x, CaughtUp(damping.x, seconds)),
              Lerp(followed.y, goal.y, CaughtUp(damping.y, seconds)), goal.z};
}
