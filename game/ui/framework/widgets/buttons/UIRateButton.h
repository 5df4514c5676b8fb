#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Button;

// Invites the player to rate the game, a little after its screen has come, and only when it is time to ask.
class UIRateButton : public Component {
 public:
  Ref<Button> rateButton;
  FIELDS(UIRateButton, Component, rateButton)

  void OnRateButtonClick();
  void OnAnimationEnded() { animationEnded = true; }  // until then it takes no tap
  void CheckRateButton();
  OPERATIONS(Component, OnAnimationEnded)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  bool buttonClicked = false, animationEnded = false;
  Tween delayTween;
};
