#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// Catches the sun in its mirrors between its shots. As long as they work, each shot is larger and hurts more.
class EnemyGroundSungun : public GroundWeaponGeneric {
 public:
  Ref<WeaponPart> transmitter, launcher;                     // the mirrors, and the gun
  Ref<SceneObject> amplifier, sunLight;                      // shown while it charges
  std::vector<Ref<Transform>> mirrorsPoint;                  // the light rests at the first
  float minRechargeLaserTime = 2, maxRechargeLaserTime = 4;  // of all modules, until the mirrors are lost
  float catchSunLightDuration = 1;
  float sizeReinforcedProjectile = 3;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideReinforcedShootData;
  SoundName chargingSound{"SunGun_Charging"};
  FIELDS(EnemyGroundSungun, GroundWeaponGeneric, transmitter, launcher, amplifier, sunLight, mirrorsPoint,
         minRechargeLaserTime, maxRechargeLaserTime, catchSunLightDuration, sizeReinforcedProjectile,
         overrideReinforcedShootData, chargingSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnFrame() override;

 private:
  static constexpr const char* energy = "Energy";  // the module that the mirrors feed

  void CheckDistanceToGroundDefences();
  bool IsIced() const { return transmitter->IsFrozen() || launcher->IsFrozen(); }
  bool CanCharge() const { return !isDestroyed && transmitter->object.IsActive() && !IsIced(); }
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  void StartWorkSunGun(float decrementTime);
  Routine CatchSunLight(float decrementTime);
  Routine UntilFree();
  float NextChargingWait();
  void MoveSunLight();
  void PutOutLight();
  void Interrupt();
  void Resume();

  std::vector<Vector3> path;
  Tween sunlightTween;  // the wait before the light's travel, then the travel
  RoutineHandle charging;
  float oldMinRechargeLaserTime = 0, oldMaxRechargeLaserTime = 0;
  bool isFirstShoot = false;
};

}  // namespace Logic::Weapon
