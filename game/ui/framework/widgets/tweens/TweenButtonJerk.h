#pragma once
#include "game/ui/framework/widgets/tweens/ALoopTween.h"

namespace UI::Utils::TweenAnimations {

// A button wriggles now and then, to be noticed.
class TweenButtonJerk : public ALoopTween {
  FIELDS(TweenButtonJerk, ALoopTween)

 protected:
  ::Tween CreateTween() override;
};

}  // namespace UI::Utils::TweenAnimations
