/*
 * Shows one reusable hand at a target, made on first use and hooked to the target or the camera if
 * asked. Showing stores its parameters, and the late frame reads them to place the hand again
 * after the screen changes shape.
 */
#include "game/tutorials/effects/TutorialFinger.h"

#include "game/tutorials/effects/TutorialSorting.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"

namespace GameTutorial::Effects {

Routine TutorialFinger::ShowFinger(FingerShowParameters parameters) {
  if (!finger) CreateFinger();
  // Resets all three axes, so the flip below starts from an upright hand even when the last one
  // was upside down.
  SetFingerScale(parameters.TargetScale);
  if (parameters.IsUpsideDown) finger->transform.SetLocalScale(finger->transform.LocalScale() * Vector3{1, -1, 1});
  MoveFinger(*parameters.TargetPosition, parameters.Offset);
  if (parameters.LinkToTarget)
    finger->transform.SetParent(parameters.TargetPosition);
  else if (parameters.LinkToCamera && Camera::Main())
    finger->transform.SetParent(Camera::Main()->transform);
  shown = parameters;
  finger->Get<Canvas>()->overridesSorting = true;  // also below a target's canvas
  finger->animator->SetEnabled(true);
  co_await finger->FadeIn(SortingOrderOf(TutorialLayer::Pointer), parameters.Duration);
}

Routine TutorialFinger::HideFinger(FingerHideParameters parameters) {
  if (finger) co_await finger->FadeOut(parameters.Duration);
  // Back under this component, so that the hand no longer moves or goes with its former target.
  if (finger) finger->transform.SetParent(transform);
}

// In a window of another shape, what it points at stands elsewhere once that frame is laid out.
void TutorialFinger::OnLateFrame() {
  // Acts one frame late: a change from 1.78 to 1.33 seen now only sets hasNewShape, and the next
  // call moves the hand.
  bool isLaidOut = std::exchange(hasNewShape, std::exchange(shape, Screen::Aspect()) != Screen::Aspect());
  if (isLaidOut && finger && shown.TargetPosition) MoveFinger(*shown.TargetPosition, shown.Offset);
}

void TutorialFinger::CreateFinger() {
  finger = Copy(fingerTemplate, transform);
  finger->Activate();
}

void TutorialFinger::DestroyFinger() {
  if (finger) Destroy(Ref(std::exchange(finger, nullptr)->object));
}

}  // namespace GameTutorial::Effects
