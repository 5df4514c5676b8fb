#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Serves a catapult: he draws the spoon back as far as the weapon is pulled, and lets it go at the shot.
class Simple_catapult_character : public CharacterBase {
 public:
  bool resetCurrentAnimationTimeOnShot = false;
  float resetCurrentAnimationTime = 1;
  FIELDS(Simple_catapult_character, CharacterBase, resetCurrentAnimationTimeOnShot, resetCurrentAnimationTime)

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void ResetAnimationTime();
  void SetCharacterAnimationTime(float swipeDistance) override;
  void WeaponShooted() override;
  void WeaponLoaded() override;
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

  void OnFrame() override;

 protected:
  void AnimatorControll() override;
  // For one who has walked away from the root of his unit: that comes to him, and he stands so far below it.
  void FetchUnit(float lift, float localDrop);

 private:
  bool ShowsAim() const;
};

}  // namespace Logic::Character
