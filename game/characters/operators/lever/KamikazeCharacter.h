/*
 * Moves the kamikaze's unit along with his forced animations. When one begins, the unit is fetched
 * to him; when it stops, he goes back to running and the unit is sent on to the tower.
 */
#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/enemies/units/ground/EnemyKamikaze.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

// Carries a charge to the tower, and runs on after a dance.
class KamikazeCharacter : public Simple_catapult_character {
  FIELDS(KamikazeCharacter, Simple_catapult_character)

 public:
  void BeginCharacterForcedAnim(CharacterAnimType type, const std::string& danceName) override {
    Simple_catapult_character::BeginCharacterForcedAnim(type, danceName);
    if (IsPlayingForcedAnim()) FetchUnit(1, 1);
  }
  void StopCharacterForcedAnim(CharacterAnimType type) override {
    Simple_catapult_character::StopCharacterForcedAnim(type);
    auto* kamikaze = dynamic_cast<EnemyKamikaze*>(parentWeapon.Get());
    // After the jump the run must not start again, so he keeps whatever the base class left him
    // in.
    if (!kamikaze || kamikaze->IsJumped()) return;
    animatorController->Play("Run");
    kamikaze->RunToTower();
  }
};

}  // namespace Logic::Character
