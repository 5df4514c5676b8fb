#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Serves a cannon: he turns with its barrel.
class LauncherOperatorCharacter : public CharacterBase {
 public:
  float minAnimationTime = 0, maxAnimationTime = 1;  // the stretch of the aiming clip that he may show
  bool inverseAnimation = false;
  FIELDS(LauncherOperatorCharacter, CharacterBase, minAnimationTime, maxAnimationTime, inverseAnimation)

  // 0 to 1: the barrel at its lower or its upper bound.
  void SetCharacterAnimationTime(float value) override;
  void ResetCharacter() override;

 protected:
  void AnimatorControll() override;
};

}  // namespace Logic::Character
