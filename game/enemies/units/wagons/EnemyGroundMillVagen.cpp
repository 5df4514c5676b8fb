/*
 * Ties a wagon's movement to its main gun and its blades to sounds. The gun's prepare event halts
 * the wagon, and the report of the projectile it has shot sets it moving again. The blades report
 * through two events, one for damage and one for objects they meet.
 */
#include "game/characters/CharacterBase.h"
#include "game/core/Tags.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/melee/UniversalWeaponTrigger.h"
#include "game/enemies/units/wagons/LaneWagon.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

// Grinds its way forward behind turning blades, and halts for each shot of its main gun.
class EnemyGroundMillVagen : public LaneWagon {
 public:
  Ref<UniversalWeapon::UniversalWeaponCannon> mainWeapon;
  PlaySoundSettings damageSfx, moveStepSfx;
  float damageFxSpamTreshold = 0.5f;  // seconds between two sounds of damage
  FIELDS(EnemyGroundMillVagen, LaneWagon, mainWeapon, damageSfx, moveStepSfx, damageFxSpamTreshold)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;

 private:
  void OnMainWeaponReadyToShoot();
  void OnDamaged(Collider& collider, float damage);
  void OnObjectDetected(SceneObject& blade, Collider& collider);

  // One holder for the whole wagon, so the pause between damage sounds applies to its blades
  // together and not to each of them.
  SpamTresholdCoroutineHolder tresholder;
};

void EnemyGroundMillVagen::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  LaneWagon::InitializeWeapon(projectileControl, controller);
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons) {
    // Modules of other kinds give null here and are left alone.
    auto* blades = dynamic_cast<UniversalWeapon::UniversalWeaponTrigger*>(module.Get());
    if (!blades) continue;
    // There is no matching Remove, so this relies on InitializeWeapon running once for each copy,
    // as the level's GeneratePool does it.
    blades->ObjectDetected.Add(this, &Self::OnObjectDetected);
    blades->DamageDealled.Add(this, &Self::OnDamaged);
  }
}

void EnemyGroundMillVagen::SpawnWeapon() {
  LaneWagon::SpawnWeapon();
  for (const auto& man : weaponCharacters) man->SetCharacterAnimationTime(0.67f);
  // A pooled wagon can spawn many times. Without the Remove each spawn would add the handler once
  // more, and one shot would halt the wagon several times over.
  mainWeapon->WeaponPrepareShootingEvent().Remove(this, &Self::OnMainWeaponReadyToShoot);
  mainWeapon->WeaponPrepareShootingEvent().Add(this, &Self::OnMainWeaponReadyToShoot);
}

void EnemyGroundMillVagen::OnMainWeaponReadyToShoot() {
  unitGroundMoving->StopWeaponMoving(false);
  unitGroundMoving->ForceStopMoving();
}

void EnemyGroundMillVagen::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                               ProjectileType) {
  // Shots of the other modules must not end a halt that waits for the main gun. The wagon then
  // heads for the destination it already had, at the plain speed factor of 1.
  if (&module == mainWeapon.Get())
    unitGroundMoving->StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), 1);
}

void EnemyGroundMillVagen::OnDamaged(Collider&, float) {
  if (CheckShowed()) SoundsManager::PlaySound(damageSfx, tresholder, damageFxSpamTreshold);
}

void EnemyGroundMillVagen::OnObjectDetected(SceneObject&, Collider& collider) {
  // Blades keep touching the ground they roll on, so colliders tagged as platform make no sound.
  if (CheckShowed() && !collider.object.HasTag(Tags::Platform)) SoundsManager::PlaySound(moveStepSfx);
}

}  // namespace Logic::Weapon
