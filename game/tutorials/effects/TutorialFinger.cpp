#include "game/tutorials/effects/TutorialFinger.h"

#include "game/tutorials/effects/TutorialSorting.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"

namespace GameTutorial::Effects {

Routine TutorialFinger::ShowFinger(FingerShowParameters parameters) {
  if (!finger) CreateFinger();
  SetFingerScale(parameters.TargetScale);
  MoveFinger(*parameters.TargetPosition, parameters.Offset);
  if (parameters.LinkToTarget)
    finger->transform.SetParent(parameters.TargetPosition);
  else if (parameters.LinkToCamera && Camera::Main())
    finger->transform.SetParent(Camera::Main()->transform);
  finger->Get<Canvas>()->overridesSorting = true;  // also below a target's canvas
  finger->animator->SetEnabled(true);
  co_await finger->FadeIn(SortingOrderOf(TutorialLayer::Pointer), parameters.Duration);
}

Routine TutorialFinger::HideFinger(FingerHideParameters parameters) {
  if (finger) co_await finger->FadeOut(parameters.Duration);
  if (finger) finger->transform.SetParent(transform);
}

void TutorialFinger::CreateFinger() {
  finger = Copy(fingerTemplate, transform);
  finger->Activate();
}

void TutorialFinger::DestroyFinger() {
  if (finger) Destroy(Ref(std::exchange(finger, nullptr)->object));
}

}  // namespace GameTutorial::Effects
