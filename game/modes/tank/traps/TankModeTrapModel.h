#pragma once
#include "runtime/content/Asset.h"

// What a trap is like at one upgrade level.
// Least form: whether enemies can hurt it.
class TankModeTrapModel : public Asset {
 public:
  bool hasEnemyDamage = false;
  FIELDS(TankModeTrapModel, Asset, hasEnemyDamage)
};
