#pragma once
#include "game/enemies/units/flying/EnemyMachinegunDron.h"

namespace Logic::Weapon {

// The drone that carries rockets.
class EnemyExtraRocketDron : public EnemyMachinegunDron {
  FIELDS(EnemyExtraRocketDron, EnemyMachinegunDron)
};

}  // namespace Logic::Weapon
