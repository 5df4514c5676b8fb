#pragma once
#include "game/projectiles/harpoons/PassingHarpoon.h"

namespace Logic::Projectile {

// A bolt that goes through weapons and stickmen. It stays only in a boss's wood, and in what is much upgraded.
class BallistaHarpoonPierce : public PassingHarpoon {
  FIELDS(BallistaHarpoonPierce, PassingHarpoon)

 protected:
  bool IsHeldBy(const WeaponPart& part) const override;
};

}  // namespace Logic::Projectile
