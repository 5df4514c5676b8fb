#pragma once
#include "game/enemies/units/aircraft/EnemyExtraSecret4.h"

namespace Logic::Weapon {

// Another flying target: only its template differs.
class EnemyExtraSecret6 : public EnemyExtraSecret4 {
  FIELDS(EnemyExtraSecret6, EnemyExtraSecret4)
};

}  // namespace Logic::Weapon
