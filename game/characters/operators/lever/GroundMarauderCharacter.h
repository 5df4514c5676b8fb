#pragma once
#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/enemies/units/ground/EnemyGroundMarauder.h"

namespace Logic::Character {

// The robber who pushes a cart.
class GroundMarauderCharacter : public RobberOf<Weapon::EnemyGroundMarauder> {
  FIELDS(GroundMarauderCharacter, RobberCharacter)
};

}  // namespace Logic::Character
