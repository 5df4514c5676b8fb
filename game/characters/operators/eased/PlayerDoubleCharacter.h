#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Eases through his aiming clip as the player pulls a catapult.
class PlayerDoubleCharacter : public CharacterBase {
 public:
  float minAnimationTime = 0.2f, maxAnimationTime = 0.8f;
  bool isControlAnimationTime = true;
  FIELDS(PlayerDoubleCharacter, CharacterBase, minAnimationTime, maxAnimationTime, isControlAnimationTime)

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void SetCharacterAnimationTime(float swipeDistance) override;
  void WeaponShooted() override { BecomeReady(false); }
  void WeaponLoaded() override { BecomeReady(true); }
  void StartCharacterEscaping() override;

  void OnFrame() override;

 protected:
  void AnimatorControll() override;

  static constexpr float usualRate = 16;
  float resetSpeedMultiplier = usualRate;
  bool isSpeedParam = false;  // his animator has a speed for the aiming clip alone
};

}  // namespace Logic::Character
