#pragma once
#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/enemies/units/ground/EnemyGroundMarauder2.h"

namespace Logic::Character {

// The robber who comes up from under the ground.
class GroundMarauderCharacter2 : public RobberOf<Weapon::EnemyGroundMarauder2> {
  FIELDS(GroundMarauderCharacter2, RobberCharacter)
};

}  // namespace Logic::Character
