#include "game/enemies/units/wagons/EnemyGroundMillVagen.h"

#include "game/characters/CharacterBase.h"
#include "game/core/Tags.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/melee/UniversalWeaponTrigger.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyGroundMillVagen::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons) {
    auto* blades = dynamic_cast<UniversalWeapon::UniversalWeaponTrigger*>(module.Get());
    if (!blades) continue;
    blades->ObjectDetected.Add(this, &Self::OnObjectDetected);
    blades->DamageDealled.Add(this, &Self::OnDamaged);
  }
}

void EnemyGroundMillVagen::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  for (const auto& man : weaponCharacters) man->SetCharacterAnimationTime(0.67f);
  mainWeapon->WeaponPrepareShootingEvent().Remove(this, &Self::OnMainWeaponReadyToShoot);
  mainWeapon->WeaponPrepareShootingEvent().Add(this, &Self::OnMainWeaponReadyToShoot);
}

void EnemyGroundMillVagen::OnMainWeaponReadyToShoot() {
  unitGroundMoving->StopWeaponMoving(false);
  unitGroundMoving->ForceStopMoving();
}

void EnemyGroundMillVagen::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                               ProjectileType) {
  if (&module == mainWeapon.Get())
    unitGroundMoving->StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), 1);
}

void EnemyGroundMillVagen::OnDamaged(Collider&, float) {
  if (CheckShowed()) SoundsManager::PlaySound(damageSfx, tresholder, damageFxSpamTreshold);
}

void EnemyGroundMillVagen::OnObjectDetected(SceneObject&, Collider& collider) {
  if (CheckShowed() && !collider.object.HasTag(Tags::Platform)) SoundsManager::PlaySound(moveStepSfx);
}

}  // namespace Logic::Weapon
