/*
 * Adapts the catapult operator to a bowman: a shot triggers no throwing animation, and a forced
 * animation first brings his unit to where he stands.
 */
#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

// A skeleton with a bow.
class EnemyBowSkeletonCharacter : public Simple_catapult_character {
 public:
  std::vector<Ref<SpriteRenderer>> allSprites;  // whoever raises him fades them in
  FIELDS(EnemyBowSkeletonCharacter, Simple_catapult_character, allSprites)

  void WeaponShooted() override {}
  void BeginCharacterForcedAnim(CharacterAnimType type, const std::string& danceName) override {
    // Compared before the base call, which may change animType. Starting the same type again
    // therefore does not move the unit a second time.
    bool isAnother = type != animType;
    Simple_catapult_character::BeginCharacterForcedAnim(type, danceName);
    if (isAnother && IsPlayingForcedAnim()) FetchUnit(1.125f, 1);
  }

 protected:
  bool CriesWhenHit() const override { return false; }
};

}  // namespace Logic::Character
