/*
 * Once a frame, updates all active virtual cameras, picks the leading one, and gives its view, or
 * a blend towards it, to the Camera beside it.
 */
#include "runtime/graphics/follow/CameraBrain.h"

#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/VirtualCamera.h"

void CameraBrain::OnLateFrame() {
  if (!updatesByHand) Update();
}

// Of equal priorities the one that was activated last leads.
void CameraBrain::Update() {
  Ref<VirtualCamera> leading;
  // A copy, for an extension that runs in the update may enable or disable a camera, which changes
  // the list.
  for (VirtualCamera* camera : std::vector(VirtualCamera::AllActive())) {
    camera->Update(Time::frame);
    if (!leading || camera->priority >= leading->priority) leading = camera;
  }
  if (!leading) return;
  if (leading != active) Activate(leading);
  blendLeft = std::clamp(blendLeft - Time::frame, 0.0f, blendSeconds);
  Show(IsBlending() ? Blended() : leading->State());
}

// A blend that is cut short is left from where it stands.
void CameraBrain::Activate(Ref<VirtualCamera> next) {
  Ref<VirtualCamera> before = std::exchange(active, next);
  leaving = IsBlending() ? nullptr : before;
  blendFrom = shown;
  blendLeft = before ? blendSeconds : 0;
  cameraActivated(next, before);
}

CameraState CameraBrain::Blended() {
  if (leaving) blendFrom = leaving->State();
  // Starts and ends gently: with 0.5 of 2 seconds left, time is 0.75 and share 0.84. No division
  // by 0, for blendLeft is clamped to blendSeconds and this runs only while some is left.
  float time = 1 - blendLeft / blendSeconds, share = time * time * (3 - 2 * time);
  return {Lerp(blendFrom.position, active->State().position, share), Lerp(blendFrom.size, active->State().size, share)};
}

void CameraBrain::Show(const CameraState& state) {
  shown = state;
  transform.SetPosition(state.position);
  Get<Camera>()->size = state.size;
}
