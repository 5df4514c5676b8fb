#pragma once
#include "game/ui/framework/widgets/tweens/ATweenAnimation.h"
#include "runtime/canvas/Touchables.h"

namespace UI::Utils::TweenAnimations {

// A button bounces under the finger; its other motions wait meanwhile.
class TweenButtonPressed : public ATweenAnimation, public IPressable {
  FIELDS(TweenButtonPressed, ATweenAnimation)

 public:
  virtual void OnPointerDown();
  void OnPress(const Finger&) override { OnPointerDown(); }

 protected:
  ::Tween CreateTween() override;
};

}  // namespace UI::Utils::TweenAnimations
