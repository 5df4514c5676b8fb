#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// An archer whom a bow module poses.
// Least form: he leaves his animator to the module, and flees from a lost weapon.
class SimpleArcherCharacter : public CharacterBase {
  FIELDS(SimpleArcherCharacter, CharacterBase)

 public:
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

 protected:
  void AnimatorControll() override {}
};

}  // namespace Logic::Character
