#pragma once
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/level/bonuses/BonusBird.h"

namespace Logic::Additional {

// A bird of the sand fortress. Shot, it drops its bomb on its master.
class FortressBird : public BonusBird {
 public:
  Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  FIELDS(FortressBird, BonusBird, projectileSettings)

  void Initialize(int spawnedSide) override;

 protected:
  void RecieveReward() override;

 private:
  Ref<Projectile::BaseProjectile> createdProj;
};

}  // namespace Logic::Additional
