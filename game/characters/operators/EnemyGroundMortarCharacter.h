#pragma once
#include "game/characters/operators/SteadyOperator.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

// Rides a mortar, and starts at its shots.
class EnemyGroundMortarCharacter : public SteadyOperator {
 public:
  std::string shotTrigger = "shot";
  FIELDS(EnemyGroundMortarCharacter, SteadyOperator, shotTrigger)

  void WeaponShooted() override { animatorController->Trigger(shotTrigger); }
};

}  // namespace Logic::Character
