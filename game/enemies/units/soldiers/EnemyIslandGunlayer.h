#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/IGhostEnemy.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/time/Tween.h"

class Laser;
namespace Logic::Weapon::UniversalWeapon {
class UniversalGhostMode;
class UniversalWeaponBehindScreen;
}  // namespace Logic::Weapon::UniversalWeapon

namespace Logic::Weapon {

// A spotter. As a hologram he lays a laser on the tower and calls a mega rocket onto the spot; then he turns solid,
// lies down and snipes at the player's crew.
class EnemyIslandGunlayer : public SimpleWeaponGeneric, public IGhostEnemy, public IAnubisRetributionProtection {
 public:
  Ref<Laser> laser;
  Ref<SceneObject> bodyCharacter;  // turned to aim
  Ref<Transform> laserStartPosition;
  Ref<Transform> projectilePosition;  // a bullet leaves against its x axis
  Ref<WeaponPart> crossbow;
  Ref<SceneObject> aimObject;  // marks where the rocket will strike
  float projectileScaleFactor = 1;
  float projectileShootForceMultipliar = 10;
  float minRechargeTime = 0, maxRechargeTime = 0;
  float delayLaserAiming = 2;    // before the laser comes on, and for its way to the tower
  float delayStartShooting = 1;  // after he has lain down
  float layingDuration = 2;
  PlaySoundSettings aimingSound{.soundName = "EnemyIslandGunlayer_aiming", .volume = 0.6f};
  FIELDS(EnemyIslandGunlayer, SimpleWeaponGeneric, laser, bodyCharacter, laserStartPosition, projectilePosition,
         crossbow, aimObject, projectileScaleFactor, projectileShootForceMultipliar, minRechargeTime, maxRechargeTime,
         delayLaserAiming, delayStartShooting, layingDuration, aimingSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void GameEnded(bool isWin) override;
  bool IsInGhostState() const override;
  bool IsProtectsFtomAnubisRetributionSkill() const override { return IsInGhostState(); }

  void SetBodyRotation(float duration, Vector2 destination);
  void AimingIntoPlayer(float duration);
  void EnableLaser();
  void DisableLaser();
  void LoadProjectileToCatapult();
  void Shoot();
  float GetRechargeTime() const;
  void ReturnMegaRocketToPool();

  void OnCreated() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  Character::CharacterBase& Gunner() const { return *weaponCharacters.front(); }
  void ChooseTowerPart();
  Vector3 TargetPosition() const;
  void SetGhostly(bool isGhost);
  Routine LayLaser();
  Routine RefreshLaserLights();
  void CallRocket();
  Routine Snipe();
  Routine UntilGunnerIsFree();
  void TurnBody(float angle, float duration);
  void CharacterDeathHandler(Character::CharacterBase& character);
  void OnProjectileReturnedToPool(Ref<Projectile::BaseProjectile> projectile);

  Ref<UniversalWeapon::UniversalGhostMode> ghostModeController;
  Ref<UniversalWeapon::UniversalWeaponBehindScreen> behindScreenWeapon;
  Ref<Projectile::BaseProjectile> megaRocketProjectile;  // in flight
  Ref<Projectile::BaseProjectile> projectiles;           // the loaded bullet
  Ref<SceneObject> towerPartTarget;
  Tween rotateTween, ghostDelay, laserDelay;
  RoutineHandle laserRefresh;
};

}  // namespace Logic::Weapon
