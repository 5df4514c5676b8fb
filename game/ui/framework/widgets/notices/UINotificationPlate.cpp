/*
 * Shows a message for a given real time and then starts the hiding animation. The timer removes
 * nothing itself: OnHided does that, and it destroys the parent, which takes the plate with it.
 */
#include "game/ui/framework/widgets/notices/UINotificationPlate.h"

#include "runtime/animation/Animator.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Tween.h"

void UINotificationPlate::Show(const std::string& message, float timeToDestroy) {
  txtMessage->text = message;
  CallAfter(timeToDestroy, Clock::Real, this, [this] { Get<Animator>()->Play("HideNotification"); });
}

void UINotificationPlate::SetPosition(Vector2 anchoredPosition) {
  RectTransform::Of(*transform.Parent()).SetPlace(anchoredPosition);
}

void UINotificationPlate::OnHided() { Destroy(Ref<SceneObject>(transform.Parent()->object)); }
