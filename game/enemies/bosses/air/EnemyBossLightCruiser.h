/*
 * Holds the settings and the shared state of a warship fought in three stages. Within a life the
 * stage only moves forward: the shield's reports take it from the first to the second, the
 * armour's from the second to the third, and a new spawn starts over. The flight and gun methods
 * work on the same object, so they share the stage, the flags, the tweens and the charging
 * routine. Whatever is added to that state needs a reset in SpawnWeapon and, if it runs over time,
 * a stop in EndManoeuvres.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/homing/ExBezierHomingProjectile.h"
#include "game/combat/part/IGroupPartController.h"
#include "game/enemies/bosses/ArmourPlates.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/time/Tween.h"

class ChildToParentCollision;
class HingeJoint;
class Material;
class ParticleSystem;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Shield {
class EnemyProtectingShield;
class CircleShield;
}  // namespace Logic::Shield

namespace Logic::Weapon {

// A flying warship that loses first its shield, then its armour, then its hull. Once the shield is gone it leaves after
// each shot of its main gun, and drops troops from above the view; without armour it stays.
// It knows its modules by name: "MainGun", "Fireball", "SpawnUnit", "HideCannon", "Slider" and "MachineGun".
class EnemyBossLightCruiser : public FlyWeaponGeneric,
                              public IGroupPartController,
                              public Shield::IShieldedEnemyWeapon,
                              public ICollisionDetector,
                              public IBossWithEntrance {
 public:
  INNER_ENUM(State, FLY_ON_TOP_SCREEN = 0, FLY_INSIDE_SCREEN = 1, SHOOTING = 2, NONE = 3)
  INNER_ENUM(Stages, Stage1 = 0, Stage2 = 1, Stage3 = 2)
  static constexpr const char* SOUND_NAME_MOVING = "SandCruser_Moving";
  static constexpr const char* SOUND_NAME_SHIELD_DEACTIVATING = "SandCruiser_Shield_Disabling";

  // Its defences
  Ref<Shield::EnemyProtectingShield> weaponShield;
  // Not only shot at: the ship breaks each of them itself when the defence it stands for reaches
  // zero.
  Ref<WeaponPart> shieldGeneratorPart, armourGeneratorPart;
  // The order matters, since each shade's clip comes from its index: at half a shield the three
  // get -0.5, 0.5 and 1.5.
  std::vector<Ref<SceneObject>> lightsShields;  // three shades, drawn over lamps as the shield wears
  // Given to the shades again at each spawn, before their clip values are set.
  Ref<Material> lightShieldMaterial;
  // These show the wear; the health that counts is the single pool in armourHealth.
  std::vector<Ref<WeaponPart>> armourParts;
  // Its collider is on while the armour holds and off from stage 3, so that it no longer catches
  // hits.
  Ref<WeaponPart> armourDetectingPart;  // a group part
  // One pool for the whole armour: at 8000, hits of 3000, 3000 and 2000 use it up.
  float maxArmourHealth = 8000;

  // Its flight
  float durationFly = 5, durationFlyOnTopScreen = 10;
  // Their bodies are made dynamic at each spawn.
  std::vector<Ref<WeaponPart>> dynamicRigidbodyPart;
  std::vector<Ref<HingeJoint>> coversForSpawnUnit;
  Ref<WeaponPart> enginePart;
  Ref<ParticleSystem> engineParticle, engineForsageParticle;
  float maxAngleEnginePart = 70, minAngleEnginePart = 20, durationRotate = 1;
  int overideTopCellOffset = 0, overrideBottomCellOffset = 0;  // for the first charge of a life
  int overideTopCellOffsetForFirstForceShoot = 0, overrideBottomCellOffsetForFirstForceShoot = 0;  // and of stage 3

  // Its attacks
  Ref<WeaponPart> mainWeaponPart;
  float chargeDuration = 10, chargeDurationStage2 = 10;
  float chargeParticleSimulationSpeed = 0.25f, chargeParticleSimulationSpeedStage2 = 0.25f;
  float bordersMainGunShootForFireball = 3;  // the fireballs cease so long before the shot
  std::vector<Ref<ParticleSystem>> chargeMainWeaponParticle;
  Color defaultLightColor, reinforcedLightColor;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideProjectileData;  // of the main gun in stage 3
  Projectile::Extensions::ExBezierHomingProjectile::FlyingSettings fireballFlyinfSettings;
  // Dealt for each reported contact of a weapon part with a tower block or a tower gun, and scaled
  // in a simplified level.
  float towerDamage = 5;
  // These pass their children's contacts to OnDetectChildCollision2D; the first crew member's
  // relays are found at setup and need not be listed.
  std::vector<Ref<ChildToParentCollision>> childToParentCollision;
  // Leaves the ship's hierarchy when it goes off.
  Ref<Additional::Explosive> explosive;
  FIELDS(EnemyBossLightCruiser, FlyWeaponGeneric, weaponShield, shieldGeneratorPart, armourGeneratorPart, lightsShields,
         lightShieldMaterial, armourParts, armourDetectingPart, maxArmourHealth, durationFly, durationFlyOnTopScreen,
         dynamicRigidbodyPart, coversForSpawnUnit, enginePart, engineParticle, engineForsageParticle,
         maxAngleEnginePart, minAngleEnginePart, durationRotate, overideTopCellOffset, overrideBottomCellOffset,
         overideTopCellOffsetForFirstForceShoot, overrideBottomCellOffsetForFirstForceShoot, mainWeaponPart,
         chargeDuration, chargeDurationStage2, chargeParticleSimulationSpeed, chargeParticleSimulationSpeedStage2,
         bordersMainGunShootForFireball, chargeMainWeaponParticle, defaultLightColor, reinforcedLightColor,
         overrideProjectileData, fireballFlyinfSettings, towerDamage, childToParentCollision, explosive)

  void ContinueFly();  // called by the clip of its shot
  OPERATIONS(FlyWeaponGeneric, ContinueFly)

  Stages Stage() const { return stage; }
  BossEntrance Entrance() const override { return BossEntrance::Air; }
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  // Hitting the ground also runs all the ship's own parts through BossEnd::Pierce before the
  // explosion.
  void CollisionWithGround() override { DetonateExplosive(false); }
  void WeaponDestroyed() override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType) override;
  // The child decides what is hurt: any child breaks obstacles, but only one with a WeaponPart
  // damages the tower.
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;

  // Told by its shield
  int ChargesLeft() const override { return 1; }
  // SpawnWeapon sets the same flag itself, so a new life begins protected without waiting for this
  // call.
  void ShieldDefenceActivated() override { IsInvulnerability = true; }
  void ShieldDefenceDeactivated() override { IsInvulnerability = false; }
  // Ignores maxHit and judges by the shield's remaining health, so that health must be lowered
  // before the call.
  void ShieldDefenceHitted(bool maxHit) override;
  // The class name in the call is needed: without it the method would call itself without end.
  bool IsBaseWeaponDestroyed() const override { return FlyWeaponGeneric::IsBaseWeaponDestroyed(); }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return FlyWeaponGeneric::GetWeaponGeneric(); }

  // Told by its armour
  using FlyWeaponGeneric::OnPartFrozen;
  // Only the force is read; which part was struck makes no difference to the pool.
  void OnPartHit(WeaponPart& part, float hitForce) override;
  void OnPartDestroyed(WeaponPart&) override {}
  // Timed frost on the armour is dropped here, unlike the overload without a duration, which stays
  // the base class's own.
  void OnPartFrozen(WeaponPart&, float /*duration*/) override {}

  void OnFrame() override;
  // May follow WeaponDestroyed in the same life, so EndManoeuvres has to bear being called twice.
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void SetArmour();
  // Takes the share of the shield that is left, from 1 when full to 0 when gone.
  void SetArmourLightState(float percentage);
  void ShieldDeactivationgHandler(Ref<Shield::CircleShield>);
  void DetonateExplosive(bool towerTouched);
  void EndManoeuvres();

  // In LightCruiserFlight.cpp
  void GlideIn(float fromShare);
  void FlyIntoSpace();
  void Climb();
  void FlyOnTopScreen();
  void FlyIntoScreen();
  void FlySettings();
  void SetEngineRotation(bool isLoop, float angle);
  void StateEngineParticle(bool isForsage);
  void SetMotorCoversForSpawnUnit(float motorSpeed);
  void TiltTo(float angle, float seconds);

  // In LightCruiserGuns.cpp
  std::vector<Ref<UniversalWeaponBase>> Modules(const std::string& name) const;
  void StartModules(const std::string& name);
  void StartSpawners(bool isAuto);
  void CheckSpawnUnit();
  void StartChargeMainGun();
  Routine ChargeMainGun();
  Routine FireMainGun();
  Routine ResetMainGunLight(float pace);
  void SetLightGunColor(Color color);
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  void AimFireball(Projectile::BaseProjectile& projectile) const;

  State state = State::NONE;
  Stages stage = Stages::Stage1;
  ArmourPlates plates;
  // Can end below zero, as the last hit is not cut to what was left.
  float armourHealth = 0;
  // The fall of the armour sets isFirstShoot even if no charge was made before, so the offsets for
  // a life's first charge are not used in stage 3.
  bool isFirstShoot = false, isFirstForceShoot = false;  // each has been charged
  // While flyIntoSpace is set, losing the armour does not start a charge at once.
  bool isSpawnUnit = false, isCanShootFireball = false, flyIntoSpace = false;
  // EndManoeuvres names these one by one, so a further tween must be added there or it would go on
  // moving a dead ship.
  Tween moveTween, rotateTween, tiltTween;
  // Kept so that a charge under way can be stopped when the ship dies or is switched off.
  RoutineHandle charging;
};

}  // namespace Logic::Weapon
