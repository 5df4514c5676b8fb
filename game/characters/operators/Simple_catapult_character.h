#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Serves a catapult: he draws the spoon back as far as the weapon is pulled, and lets it go at the shot.
class Simple_catapult_character : public CharacterBase {
  FIELDS(Simple_catapult_character, CharacterBase)

 public:
  void SetCharacterAnimationTime(float swipeDistance) override;
  void WeaponShooted() override;
  void WeaponLoaded() override;
  void ResetCharacter() override;
  void ResetAnimationTime();
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

  void OnFrame() override {
    if (Time::scale != 0 && IsServing()) AnimatorControll();
  }

 protected:
  void AnimatorControll() override;
};

}  // namespace Logic::Character
