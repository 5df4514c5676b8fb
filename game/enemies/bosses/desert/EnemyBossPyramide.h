/*
 * Declares a boss whose modules are grouped by stage, together with the state that its last stage
 * passes between the drones and the laser. In that stage a wave of drones calls HealAllParts and
 * AddChargeAmount; when the wave is over or the charge is full, OnCrystalCharged either orders the
 * next wave or sets off the laser. The laser's recharge leads to CoolDown, which orders a wave
 * again. isCrystalCharged keeps new charge out while the laser is at work, and spawnBugsRoutine
 * holds the pending wave.
 */
#pragma once
#include "game/combat/part/IGroupPartController.h"
#include "game/enemies/bosses/ArmourPlates.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class ParticleSystem;
class SliderJoint;
class SpriteRenderer;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Character {
class EnemyBowSkeletonCharacter;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalGhostMode;
class UniversalWeaponLaserCover;
class UniversalWeaponSpawnUnit;
}  // namespace Logic::Weapon::UniversalWeapon

namespace Logic::Weapon {

// A hovering pyramid, fought in three stages: its outer cannons; its armour, which turns into a ghost and calls for
// help; and the nests of the drones that heal it and charge its laser.
class EnemyBossPyramide : public GroundWeaponGeneric, public IGroupPartController {
 public:
  using Spawner = UniversalWeapon::UniversalWeaponSpawnUnit;
  // The values are indexes into stagesWeaponsList, so the order of that list must match; ModulesOf
  // throws for a stage the list does not hold.
  enum Stages { Stage1 = 0, Stage2 = 1, Stage3 = 2 };
  struct BossPyramideWeapons {
    std::vector<Ref<UniversalWeaponBase>> weapons;
    RECORD(weapons)
  };
  // Points are kept as transforms, and StartBugsMoving reads their positions anew for each wave,
  // so a route follows points that have moved.
  struct BugStartMovingPath {
    std::vector<Ref<Transform>> points;
    RECORD(points)
  };

  float offsetFromRightSide = 10;
  float delayToStartBossMoving = 1.5f, durationToMoveStartPosition = 1.5f;
  float levitationDistance = 3, levitationDuration = 2;
  std::vector<BossPyramideWeapons> stagesWeaponsList;  // by Stages
  Ref<Spawner> outsideUnitsSpawn, skeletonsUnitsSpawn;
  float skeletonFromAlphaDuration = 0.5f;
  Ref<SceneObject> obstacleZoneForFlying;
  Ref<SceneObject> transfusionEffect;  // in the first stage
  Ref<Additional::Explosive> explosive;
  // The second stage
  float maxArmourHealth = 8000;
  float insideCannonsMovingDuration = 0.85f;
  std::vector<Ref<WeaponPart>> armourParts, gateParts;
  Ref<WeaponPart> armourDetectingPart;  // takes the hits for all of the armour
  std::vector<Ref<SceneObject>> gateExplosives;
  // The third
  float maxChargeAmount = 1000;
  float crystalMovingSpeed = 10;
  // Each pair is the shortest and longest wait in seconds. The second wait has to outlast the 0.2
  // seconds that SpawnBugs holds back its shots, or StartBugsMoving finds no new drones to send
  // off.
  std::vector<float> delayToRespawnBugs{3, 4}, delayToStatyFlyingBugs{1, 1.5f};
  float delayToStartMovingBugs = 1.5f;
  // Read at the number of lit crystals minus one, so it needs four entries: two crystals deal
  // 1500.
  std::vector<float> laserDamageByCrystalAmount{500, 1500, 3000, 99999};
  float crystalPartShowingDuration = 1, crystalFullChargedActivateDelay = 0.5f;
  std::vector<BugStartMovingPath> bugStartMovingPathes;  // by the spawner's place in the stage's list
  Ref<WeaponPart> crystalPart;
  Ref<SliderJoint> crystalSlider;
  // AddChargeAmount lights these from the front, and the count is capped at four, so a fifth would
  // stay dark.
  std::vector<Ref<SpriteRenderer>> chargingCrystalParts;
  Ref<Transform> bugsRayDestination;
  // The first of these also serves as a flag: while it is active, CheckCrystalDown takes the
  // landing as already handled.
  Ref<SceneObject> laserStartRechargingEffect, laserStartShootEffect;
  Ref<ParticleSystem> healParticle;
  // Must hold at least one entry, because the front one is the pulse that warns of the laser.
  std::vector<Ref<ParticleSystem>> crystalsActivateParticle;
  FIELDS(EnemyBossPyramide, GroundWeaponGeneric, offsetFromRightSide, delayToStartBossMoving,
         durationToMoveStartPosition, levitationDistance, levitationDuration, stagesWeaponsList, outsideUnitsSpawn,
         skeletonsUnitsSpawn, skeletonFromAlphaDuration, obstacleZoneForFlying, transfusionEffect, explosive,
         maxArmourHealth, insideCannonsMovingDuration, armourParts, gateParts, armourDetectingPart, gateExplosives,
         maxChargeAmount, crystalMovingSpeed, delayToRespawnBugs, delayToStatyFlyingBugs, delayToStartMovingBugs,
         laserDamageByCrystalAmount, crystalPartShowingDuration, crystalFullChargedActivateDelay, bugStartMovingPathes,
         crystalPart, crystalSlider, chargingCrystalParts, bugsRayDestination, laserStartRechargingEffect,
         laserStartShootEffect, healParticle, crystalsActivateParticle)

  // For its drones
  void HealAllParts(float value);
  void AddChargeAmount(float amount);

  Stages Stage() const { return stage; }

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) override;
  void OnWeaponCoverReadyToOpen(UniversalWeaponBase& module) override;

  void OnPartHit(WeaponPart& part, float hitForce) override;
  void OnPartDestroyed(WeaponPart& part) override;
  using GroundWeaponGeneric::OnPartFrozen;
  // This overload does nothing here; the using line above keeps the one-argument form visible,
  // which this declaration would otherwise hide.
  void OnPartFrozen(WeaponPart&, float) override {}

  void OnFrame() override;

 private:
  const std::vector<Ref<UniversalWeaponBase>>& ModulesOf(Stages which) const {
    return stagesWeaponsList.at(which).weapons;
  }
  std::vector<Ref<SceneObject>> LaunchersOf(Stages which) const;
  std::vector<Ref<SceneObject>> GetInsideCannons() const { return LaunchersOf(Stage2); }
  void Enter();
  void MoveToDestination();
  void ChangeStage(Stages newStage);
  void SwitchColliders(bool isArmourOnly);
  void ResetInsideCannons();
  void MovingInsideCannons();
  void EnableGatesExplosive();
  Routine DisableGatesExplosive();
  Routine SpawnOutsideUnitsWithDelay();
  void CheckGhostPhaseEnd();
  void LeaveGhostMode();
  void ShowSkeletonFromAlpha(Character::EnemyBowSkeletonCharacter& character);
  void CheckLastStageWeaponsDestroyed();

  // In EnemyBossPyramideCrystal.cpp
  void ResetCrystal();
  std::vector<Ref<Spawner>> BugSpawners() const;
  void SpawnBugs();
  void StartBugsMoving();
  Routine DelayToSpawnBugs();
  bool IsAnyBugInBubble() const;
  void CheckWaveEnd();
  void CheckCrystalDown();
  int GetAmountActivatedCrystals() const;
  void CheckFullCharge();
  void StopHealingParticle();
  void OnCrystalCharged();
  void WarnOfLaser(Ref<UniversalWeapon::UniversalWeaponLaserCover> laser, int crystals);
  void FireLaser(UniversalWeapon::UniversalWeaponLaserCover& laser, int crystals);
  void SetLaserMoving(bool isDown);
  void CoolDown();
  void KillBugs();
  void After(float seconds, Clock clock, std::function<void()> call);  // unless it is lost by then

  Stages stage = Stage1;
  Tween upDownMoving;
  Ref<UniversalWeapon::UniversalGhostMode> ghostMode;
  std::vector<Vector2> insideCannonsInitialPos;
  float armourHealth = 0;
  ArmourPlates plates;
  bool isAllOutsideUnitsSpawned = false;
  RoutineHandle spawnBugsRoutine;
  int maxAmountBugs = 0, amountBugsSpawned = 0;  // of this wave: ordered, and come
  // Zeroed by OnCrystalCharged, so charge short of a whole crystal is lost with its wave.
  float amountOfCharge = 0;
  bool isCrystalCharged = false;  // from the laser's trigger until its recharge
  // isHealing tracks the loop sound and the particles, not the healing itself: while the crystal
  // is charged, parts still gain health without them.
  bool isHealing = false, isStoppedSpawnBugs = false;
};

}  // namespace Logic::Weapon
