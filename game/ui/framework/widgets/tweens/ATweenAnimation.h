#pragma once
#include "game/core/util/ActivationStack.h"
#include "game/ui/framework/widgets/tweens/ITweenAnimation.h"
#include "runtime/object/Component.h"

namespace UI::Utils::TweenAnimations {

// The base of the motions of buttons. Its tween is built when it is first needed.
class ATweenAnimation : public Component, public ITweenAnimation {
  FIELDS(ATweenAnimation, Component)

 public:
  ATweenAnimation();
  ::Tween Tween() override;
  ActivationStack& TweenPauser() override { return tweenPauser; }
  bool TryPlay();  // false while it is paused

  void OnDestroyed() override { animation.Kill(); }

 protected:
  virtual ::Tween CreateTween() = 0;

 private:
  void OnPauseChanged(bool paused);

  ::Tween animation;
  ActivationStack tweenPauser;
};

}  // namespace UI::Utils::TweenAnimations
