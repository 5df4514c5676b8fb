#pragma once
#include "game/ui/framework/windows/animations/AClosingAnimation.h"
#include "runtime/time/Ease.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The panel shrinks while the background clears.
class ScaleHide : public AClosingAnimation {
 public:
  bool DestroyWhenClosed = true;  // else it may be shown again
  Ease scaleEase = Ease::InBack;
  Ease fadeEase = Ease::Linear;
  FIELDS(ScaleHide, AClosingAnimation, DestroyWhenClosed, scaleEase, fadeEase)

  void Play(const CloseAnimationArgs& args) override;
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
