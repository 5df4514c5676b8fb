#pragma once
#include "game/enemies/units/volleys/EnemyRotateBase.h"

namespace Logic::Weapon::Rotate {

// A wheel of spoons that throws the level's common stones.
class EnemyRotateCatapult : public EnemyRotateBase {
  FIELDS(EnemyRotateCatapult, EnemyRotateBase)

 protected:
  bool IsCrewDancing() const override;
  bool IsSpoonJammed(const WeaponPart& spoon) const override { return spoon.IsFrozen() && !spoon.IsDestroyed(); }
  Ref<Projectile::BaseProjectile> BorrowProjectile() override;
  void StartShooting() override;
};

}  // namespace Logic::Weapon::Rotate
