#pragma once
#include "game/ui/framework/windows/animations/AClosingAnimation.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The window is simply gone.
class InstantHide : public AClosingAnimation {
 public:
  bool DestroyWhenClosed = true;  // else it may be shown again
  FIELDS(InstantHide, AClosingAnimation, DestroyWhenClosed)

  void Play(const CloseAnimationArgs& args) override {
    args.OnAnimationStart();
    args.OnAnimationEnd(DestroyWhenClosed);
  }
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
