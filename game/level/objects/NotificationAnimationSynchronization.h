/*
 * Names the one animation that the notification marks share and leaves the synchronizing to its
 * base class.
 */
#pragma once
#include "game/level/props/AnimationSynchronization.h"

namespace Logic::Additional {

// Lets all notification marks bob together.
class NotificationAnimationSynchronization
    : public Animations::AnimationSynchronization<NotificationAnimationSynchronization> {
  FIELDS(NotificationAnimationSynchronization, Animations::SynchronizedAnimation)

 public:
  void Initialize() override {
    // The name is set first, so it is in place when the base initializes.
    animationName = "MonitorNotification";
    AnimationSynchronization::Initialize();
  }
};

}  // namespace Logic::Additional
