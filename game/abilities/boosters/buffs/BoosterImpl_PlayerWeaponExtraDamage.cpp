/*
 * Listens for the player's shots while it is active and sets a multiplier on the damage data of
 * those that come from the chosen slots. Ready subscribes and shows the effect at the weapon, and
 * Dispose undoes both.
 */
#include "game/abilities/boosters/buffs/BoosterImpl_PlayerWeaponExtraDamage.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PlayerWeaponExtraDamage::Ready(PlayerWeaponController& player) {
  // Removing the handler first keeps a single subscription if Ready runs again for another weapon;
  // the old effect is put away for the same reason.
  EventManager::PlayerShot.Remove(this, &BoosterImpl_PlayerWeaponExtraDamage::PlayerShotHandler);
  EventManager::PlayerShot.Add(this, &BoosterImpl_PlayerWeaponExtraDamage::PlayerShotHandler);
  DisposeEffect();
  effect = KeepEffect(Effect, player.weapon->transform.Position());
}

void BoosterImpl_PlayerWeaponExtraDamage::PlayerShotHandler(Ref<Weapon::WeaponGeneric> weapon,
                                                            Ref<Projectile::BaseProjectile> projectile,
                                                            bool isAdditionalProjectile) {
  if (!weapon || !projectile || !projectileControl) return;
  if (isAdditionalProjectile && !affectAdditionalProjectiles) return;
  if (!std::ranges::count(affectedProjectilesSlots, projectileControl->ActiveSlotIndex())) return;
  // The factor is drawn anew for each shot, and is stored under the booster's id to stand apart
  // from other multipliers.
  if (projectile->ContactsDetector && projectile->ContactsDetector->damagesData)
    projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(id, DamageScaler.Random());
}

void BoosterImpl_PlayerWeaponExtraDamage::Dispose() {
  ABoosterImpl_ForPlayerWeapon::Dispose();
  EventManager::PlayerShot.Remove(this, &BoosterImpl_PlayerWeaponExtraDamage::PlayerShotHandler);
  // Without the slot control the handler returns at once, so a disposed object can't be used
  // again; a new one has to be made.
  projectileControl = nullptr;
  DisposeEffect();
}

}  // namespace Logic::Boosters::Implementations::Model
