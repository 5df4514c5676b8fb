#pragma once
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// Least form: it reports the load that its operator has carried off; it sucks nothing in yet.
class UniversalWeaponVacuumCleaner : public UniversalWeaponCannon {
  FIELDS(UniversalWeaponVacuumCleaner, UniversalWeaponCannon)

 public:
  void OnProjectilePutInMortar() {
    baseController->OnProjectileShooted(*this, nullptr, ProjectileType::None);
    StartWeaponRecharge(false);
  }
  void DeactivateVacuumCleaner() { SoundsManager::StopSound("EnemyVacuumCleaner_Pull", Id()); }
};

}  // namespace Logic::Weapon::UniversalWeapon
