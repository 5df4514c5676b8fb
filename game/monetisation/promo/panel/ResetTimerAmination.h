#pragma once
#include "game/monetisation/promo/panel/contentController.h"
#include "runtime/canvas/Touchables.h"

// On the carousel's scroll view: a finger holds it, and it then comes to rest on the nearest game.
class ResetTimerAmination : public Component, public IDraggable {
  FIELDS(ResetTimerAmination, Component)

 public:
  void OnDrag(const Finger&) override {
    if (contentController::Instance) contentController::Instance->FollowDrag();
  }
  void OnDragEnd(const Finger&) override {
    if (contentController::Instance) contentController::Instance->SnapAfterDrag();
  }
};
