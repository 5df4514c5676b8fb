#pragma once
#include "runtime/animation/Animator.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

// Lets a catapult move the stickman with the net by hand.
class CharacterAnimation : public Component {
  FIELDS(CharacterAnimation, Component)

 public:
  void SetAnimTime(float animTime) {
    constexpr const char* aiming = "stickman_catcher_aiming";
    if (animController->State() == aiming) animController->Play(aiming, 0, animTime);
  }

  void OnCreated() override {
    animController = Get<Animator>();
    animController->speed = 0;
  }

 private:
  Ref<Animator> animController;
};

}  // namespace Logic::Character
