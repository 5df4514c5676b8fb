/*
 * Keeps a row of guns firing in turn, with index naming the gun whose turn it is. Loading parks a
 * projectile at that gun's position, and the queue helpers hold at most one salvo routine in
 * queueRoutine. EndQueue closes a finished salvo and starts the recharge, while AbandonQueue cuts
 * one short on reset or stop.
 */
#include "game/enemies/modules/salvos/GunRow.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Weapon::UniversalWeapon {

void GunRow::Reset() {
  UniversalWeaponCannon::Reset();
  AbandonQueue();
}

void GunRow::StopWeaponRoutines() {
  AbandonQueue();
  UniversalWeaponCannon::StopWeaponRoutines();
}

void GunRow::LoadProjectileToWeapon() {
  if (isDestroyed) return;
  if (Gun().IsDestroyed()) NextGun();
  projectileSpawnPosition = porjectilesPos.at(index);
  loadedProjectile = ParkOwnProjectile(projectileSpawnPosition);
  baseController->OnProjectileSpawnedAtLauncher(*this, loadedProjectile, projectileSettings.type);
}

bool GunRow::CheckLauncherDestroyed() {
  // With three guns, two broken ones still leave the weapon alive; an empty list counts as
  // destroyed.
  if (!std::ranges::all_of(gunsParts, [](const auto& gun) { return gun->IsDestroyed(); })) return false;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) StartRoutine(StartEscapeCharacter());
  return true;
}

bool GunRow::IsGunOut() const { return Gun().IsDestroyed() || Gun().IsFrozen(); }

void GunRow::TurnGun(const WeaponPart& gun, float mostDegrees) const {
  gun.transform.SetLocalAngle(MoveTowardsAngle(gun.transform.LocalAngle(), cannonRotationAngle, mostDegrees));
}

void GunRow::StartQueue(Routine queue) {
  // The old queue is stopped first, or two would advance the same index.
  queueRoutine.Stop();
  queueRoutine = StartRoutine(std::move(queue));
}

void GunRow::EndQueue() {
  shootWithoutRotation = false;
  StartWeaponRecharge(false);
  queueRoutine = {};
}

// Or its next queue would be fired unaimed.
void GunRow::AbandonQueue() {
  if (queueRoutine) shootWithoutRotation = false;
  StopAndNullify(queueRoutine);
}

}  // namespace Logic::Weapon::UniversalWeapon
