/*
 * Reports that the request was shown and listens to its animation for as long as the window is
 * enabled. The handlers for the answers and for the animation's end are empty.
 */
#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "game/ui/framework/windows/AWindowBase.h"

// Asks the player to allow notifications. Its answers lead nowhere, and nothing opens it.
class UINotificationRequest : public AWindowBase {
 public:
  Ref<UINotificationAnimListener> listener;
  FIELDS(UINotificationRequest, AWindowBase, listener)

  void OnAllowNotificationClicked(bool /*useEffect*/) {}
  void OnDenyNotificationClicked(bool /*useEffect*/) {}
  void OnAnimationEnd() {}
  OPERATIONS(AWindowBase, OnAllowNotificationClicked, OnDenyNotificationClicked)

  void OnEnabled() override {
    AWindowBase::OnEnabled();
    listener->onAnimationEnded.Add(this, &UINotificationRequest::OnAnimationEnd);
    // Runs at each enabling, so a window switched off and on reports twice.
    GameMessages::NotificationsShowed();
  }
  void OnDisabled() override {
    // The listener may have been destroyed before the window is disabled.
    if (listener) listener->onAnimationEnded.Remove(this, &UINotificationRequest::OnAnimationEnd);
  }

 protected:
  // The back key does not close this window.
  void InternalBack() override {}
};
