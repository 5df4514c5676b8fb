#pragma once
#include "game/ui/framework/widgets/tweens/ATweenAnimation.h"

namespace UI::Utils::TweenAnimations {

// A motion that goes on for as long as it is enabled.
class ALoopTween : public ATweenAnimation {
  FIELDS(ALoopTween, ATweenAnimation)

 public:
  void OnCreated() override { TryPlay(); }
  void OnEnabled() override { TweenPauser().TryDeactivate(Id()); }
  void OnDisabled() override { TweenPauser().Activate(Id()); }
};

}  // namespace UI::Utils::TweenAnimations
