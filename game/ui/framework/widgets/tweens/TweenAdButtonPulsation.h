#pragma once
#include "game/ui/framework/widgets/tweens/ALoopTween.h"

namespace UI::Utils::TweenAnimations {

// An advert's button swells and drops back, again and again.
class TweenAdButtonPulsation : public ALoopTween {
  FIELDS(TweenAdButtonPulsation, ALoopTween)

 protected:
  ::Tween CreateTween() override;
};

}  // namespace UI::Utils::TweenAnimations
