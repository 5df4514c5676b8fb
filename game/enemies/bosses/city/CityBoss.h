#pragma once
#include <array>

#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/joints/Joint.h"

class CollisionDetect;
class SpringJoint;
class WheelJoint;
enum class ProjectileType : int;
namespace Logic::Additional {
class Explosive;
class TankCaterpillar;
}  // namespace Logic::Additional

namespace Logic::Weapon {

// A town on a track. It stops at the edge of the view and fights with five guns; when they are all gone, it drives at
// the tower and blows itself up. A shot into its powder ends it at once.
class CityBoss : public WeaponGeneric, public SelfLedBoss, public ICharacterInWeapon {
 public:
  Ref<WeaponPart> bottomGun;  // level at a local angle of 90
  Ref<Character::CharacterBase> bottomCharacter;
  std::vector<Ref<Transform>> bottomProjectilePositions;  // of its two barrels
  std::vector<Ref<SceneObject>> bottomShootEffects;
  int burstAmount = 3;
  float minBottomRechargeTime = 0.75f, maxBottomRechargeTime = 1.5f;
  float bottomProjectileScaleFactor = 1;

  Ref<WeaponPart> middleCannon;
  Ref<Character::CharacterBase> middleCharacter;
  Ref<Transform> middleProjectilePosition;
  float middleCannonProjectileScaleFactor = 0.85f;
  float minMiddleRechargeTime = 0.75f, maxMiddleRechargeTime = 1.5f;

  Ref<WeaponPart> topCannon;
  Ref<Character::CharacterBase> topCharacter;
  Ref<Transform> topProjectilePosition;
  float topCannonProjectileScaleFactor = 0.85f;
  float minTopRechargeTime = 0.75f, maxTopRechargeTime = 1.5f;

  Ref<WeaponPart> bossSpoon;  // sinks backwards by its weight while its spring is off
  Ref<Transform> spoonProjectilePosition;
  float spoonProjectileScaleFactor = 1.6f;
  float minSpoonRechargeTime = 0.6f, maxSpoonRechargeTime = 1.2f;

  Ref<WeaponPart> balkLauncher, balkSpring;
  Ref<Transform> balkProjectilePosition, initialBalkPosition, endBalkPosition;
  float balkProjectileScaleFactor = 1;
  float minBalkRechargeTime = 1.2f, maxBalkRechargeTime = 2.25f;
  float balkAimingTime = 1;  // the draw takes half of it

  float shotDamageMultiplier = 1;  // of all five
  Ref<Additional::Explosive> bossExplosive;
  Ref<Additional::TankCaterpillar> tankCaterpillar;
  std::vector<Ref<WheelJoint>> bossWheels;  // each beside a fixed joint and a part, on an object named "0"
  float offsetRightBound = 3;               // of the first wheel, where it stops
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  FIELDS(CityBoss, WeaponGeneric, bottomGun, bottomCharacter, bottomProjectilePositions, bottomShootEffects,
         burstAmount, minBottomRechargeTime, maxBottomRechargeTime, bottomProjectileScaleFactor, middleCannon,
         middleCharacter, middleProjectilePosition, middleCannonProjectileScaleFactor, minMiddleRechargeTime,
         maxMiddleRechargeTime, topCannon, topCharacter, topProjectilePosition, topCannonProjectileScaleFactor,
         minTopRechargeTime, maxTopRechargeTime, bossSpoon, spoonProjectilePosition, spoonProjectileScaleFactor,
         minSpoonRechargeTime, maxSpoonRechargeTime, balkLauncher, balkSpring, balkProjectilePosition,
         initialBalkPosition, endBalkPosition, balkProjectileScaleFactor, minBalkRechargeTime, maxBalkRechargeTime,
         balkAimingTime, shotDamageMultiplier, bossExplosive, tankCaterpillar, bossWheels, offsetRightBound,
         collisionDetectors)

  void FillWeaponParts() override;
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnMovingPartFrozen() override { StopMovingSound(); }
  void OnMovingPartUnFrozen() override;

  // It chooses its own place and speed.
  void StartWeaponMoving(float, float) override;
  void StopWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override;

  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return gunners; }
  void CharacterKilled(Character::CharacterBase&) override {}

  void GameEnded(bool isWin);
  void GameContinued();

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  // The cycle that all five go through: recharge, load, aim, fire.
  struct Gun {
    Ref<WeaponPart> part;  // frost on it holds the cycle
    Ref<Transform> projectilePosition;
    float projectileScaleFactor = 1;
    float minRechargeTime = 0, maxRechargeTime = 0;
    Ref<Character::CharacterBase> character{};

    RoutineHandle rechargeRoutine{};
    Ref<Projectile::BaseProjectile> projectile{};
    bool isRecharged = false, aimingStarted = false;
    float rotationAngle = 0, shootForce = 0;
    float minAimBound = 0, maxAimBound = 0;
  };

  // CityBoss.cpp
  void SpeedUpMoving();
  void ResetMovingSpeed();
  void StartWeaponCharge();
  void ReleaseWheels();
  void FreezeWheelsRotation(bool freezeRotation);
  void StartMovingSound();
  void StopMovingSound();
  void CheckBossShowed();
  void CheckWeapons();
  void CheckTowerRam();
  void CheckExplosiveStatus();
  void DriveIn();
  void DetonateExplosive();
  void DetonateExplosiveItself(bool towerTouched);

  // CityBossGuns.cpp
  std::array<Gun*, 5> Guns() { return {&top, &balk, &spoon, &bottom, &middle}; }
  void ResetGuns();
  void StartWeaponsShooting();
  void StopGunRoutines();
  void BeginCyclesAnew();
  void StartRecharge(Gun& gun);
  Routine Recharge(Gun* gun, float seconds);
  bool Load(Gun& gun, ProjectileType kind);
  static void Fire(Gun& gun, Vector2 impulse);
  static void FireAlongBarrel(Gun& gun);
  static void FreeLoadedProjectile(Gun& gun);
  static void RecalculateCannonAngles(const WeaponPart& launcher, float bottomOffset, float topOffset, float& minBound,
                                      float& maxBound, bool needInvert);
  static void Aim(Gun& gun, float angle, float force, float poseOffset);

  void CannonTick(Gun& cannon);
  void CannonShoot(Gun& cannon);

  void BottomGunTick();
  Routine BottomShootingRoutine(float initDelay, int index);
  void StopSalvo();

  void SpoonTick();
  void GetNextSpoonDistance();
  void SpoonShoot();
  void SwitchSpoonSpring(bool on);

  void BalkLauncherTick();
  Routine BalkShooting();
  bool ForgetBalkIfGone();
  void DrawBalk(float share);
  void ForceStopBalkShooting();

  Gun top, middle, bottom, spoon, balk;
  std::array<RoutineHandle, 2> bottomGunShootRoutines;
  RoutineHandle balkShootingRoutine;
  Ref<SpringJoint> spoonSpring;
  float spoonAimDistance = 0;

  std::vector<Ref<Character::CharacterBase>> gunners;
  std::vector<Ref<WeaponPart>> bossWheelParts;
  JointMotor wheelMotor;  // as content has it
  float movePosition = 0, horizontalExtend = 0;
  bool bossIsMoving = false, bossIsCharging = false, bossIsShowed = false;
  bool initialPositionReached = false;  // its guns have begun
  bool explosiveDetonated = false, isGameEnded = false;
};

}  // namespace Logic::Weapon
