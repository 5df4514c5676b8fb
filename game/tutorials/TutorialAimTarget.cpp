/*
 * Gets from the launcher to its tank weapon by two casts; a failure at either gives none.
 */
#include "game/tutorials/TutorialAimTarget.h"

#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"

Ref<PlayerTankWeapon> TutorialAimTarget::TankWeapon() const {
  Ref<Logic::Weapon::WeaponGeneric> unit = tankWeapon ? tankWeapon : Get<Logic::Weapon::WeaponGeneric>();
  auto* rider = dynamic_cast<IHasTankWeapon*>(unit.Get());
  return rider ? dynamic_cast<PlayerTankWeapon*>(rider->TankWeapon().Get()) : nullptr;
}
