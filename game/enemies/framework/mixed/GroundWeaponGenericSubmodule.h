/*
 * Passes arrivals and shots of the driving form on to the whole unit, and takes the parts at its
 * own place in their order. SetMainController must come before these events, since they go through
 * mainController.
 */
#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/framework/mixed/MixWeaponForm.h"

namespace Logic::Weapon {

// The driving form of a mixed unit.
class GroundWeaponGenericSubmodule : public MixWeaponForm<GroundWeaponGeneric> {
 public:
  int partsScriptOrder = -1;
  FIELDS(GroundWeaponGenericSubmodule, GroundWeaponGeneric, partsScriptOrder, mainController)

  void FillWeaponParts() override { weaponParts = MixWeaponGeneric::PartsInOrder(*this, partsScriptOrder); }
  void OnArrivedToDestination() override { mainController->OnGroundWeapon_ArrivedToDestination(); }
  void OnProjectileShooted(UniversalWeaponBase& weaponBase, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType projectileType) override {
    mainController->OnGroundWeapon_ProjectileShooted(weaponBase, projectile, projectileType);
  }
  void UnPauseWeaponMoving() override {
    // Otherwise an unpause during flight would set the wheels going.
    if (mainController->weaponStatus == MixWeaponStatus::Ground) GroundWeaponGeneric::UnPauseWeaponMoving();
  }
};

}  // namespace Logic::Weapon
