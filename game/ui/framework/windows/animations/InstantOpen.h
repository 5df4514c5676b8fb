#pragma once
#include "game/ui/framework/windows/animations/AOpeningAnimation.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The window is simply there.
class InstantOpen : public AOpeningAnimation {
  FIELDS(InstantOpen, AOpeningAnimation)

  void Play(const OpenAnimationArgs& args) override {
    args.OnAnimationStart();
    args.OnAnimationEnd();
  }
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
