#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "game/ui/framework/windows/AWindowBase.h"

// Least form: reports that it was shown, and hears the end of its animation.
// Asks the player to allow notifications.
class UINotificationRequest : public AWindowBase {
 public:
  Ref<UINotificationAnimListener> listener;
  FIELDS(UINotificationRequest, AWindowBase, listener)

  void OnAnimationEnd() {}

  void OnEnabled() override {
    AWindowBase::OnEnabled();
    listener->onAnimationEnded.Add(this, &UINotificationRequest::OnAnimationEnd);
    GameMessages::NotificationsShowed();
  }
  void OnDisabled() override {
    if (listener) listener->onAnimationEnded.Remove(this, &UINotificationRequest::OnAnimationEnd);
  }
};
