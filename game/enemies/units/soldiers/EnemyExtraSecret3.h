#pragma once
#include "game/enemies/units/soldiers/EnemyExtraSecret1.h"

namespace Logic::Weapon {

// The gold runner with a chest.
class EnemyExtraSecret3 : public EnemyExtraSecret1 {
  FIELDS(EnemyExtraSecret3, EnemyExtraSecret1)
};

}  // namespace Logic::Weapon
