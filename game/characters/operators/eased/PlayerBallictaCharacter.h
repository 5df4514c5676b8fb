#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Turns with the player's ballista, as quickly in slow motion as ever.
class PlayerBallictaCharacter : public CharacterBase {
 public:
  float minAnimationTime = 0.01f, maxAnimationTime = 0.9f;
  float defaultAnimationTime = 0.5f;
  FIELDS(PlayerBallictaCharacter, CharacterBase, minAnimationTime, maxAnimationTime, defaultAnimationTime)

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void SetCharacterAnimationTime(float share) override;
  void WeaponShooted() override { BecomeReady(false); }
  void WeaponLoaded() override { BecomeReady(true); }
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

  void OnFrame() override;

 protected:
  void AnimatorControll() override;

  static constexpr float resetSpeedMultiplier = 24;
  bool initialPreparing = false;  // until his first aim he moves also with an empty weapon

 private:
  void Show(float time);
};

}  // namespace Logic::Character
