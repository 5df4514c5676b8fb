/*
 * Declares a ground boss in three layers: public values and scene references that set it up,
 * overrides through which the ground weapon framework drives it, and private state for a dig in
 * progress. The work is split into waiting routines for fixing the boss to the ground, running the
 * saw mechanism and letting the tower fall, with plain methods for the steps that begin or end at
 * once. The saw mechanism decides whether the boss can go on without its other weapons.
 */
#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class Collider;
class HingeJoint;
class ParticleSystem;
class PlayerWeaponController;
class SliderJoint;
namespace Logic::Additional {
class LevelPit;
}

namespace Logic::Weapon {

// Anchors itself before the tower and digs it under: unless its arm is broken in time, the tower sinks and falls.
// Its crew begins with the driver, the one who starts the digging, and the one who works the anchors and the drones.
class EnemyBossDigger : public GroundWeaponGeneric {
 public:
  float gateMovingDuration = 0.5f;
  std::vector<float> magnetSpawnerChangeDurationFrequency{0.1f, 1.2f};
  float groundLockMovingSpeed = 100;
  // The second knee has two speeds of opposite sign, 10 and -4, so its motor turns the other way,
  // and more slowly, for the digging.
  float firstKneeSpeed = 10, secondKneeSpeed = 10, sliderKneeSpeed = 1, secondKneeDiggingSpeed = -4;
  float towerFallStageDuration = 1;
  // The lists are read in pairs, 3 with -5, 6 with -10 and 9 with -15, so keep them equally long.
  std::vector<float> towerFallTime{3, 6, 9}, towerFallOffset{-5, -10, -15};  // before each step, and its depth
  float trafficStickmanSpeed = 7, trafficStickmanMovingToXPos = 2.5f;
  float distanceBtwTrafficStickmanAndBossToEnableRagdoll = 19;
  Vector2 trafficStickmanFlyForce{10, 10};
  Ref<SceneObject> dronsGate;
  Ref<SliderJoint> magnetSpawnerJoint;
  std::vector<Ref<WeaponPart>> partsForIgnoreGround;
  std::vector<Ref<HingeJoint>> groundLockers;  // two
  Ref<HingeJoint> mechanismFirstKnee, mechanismSecondKnee;
  Ref<SliderJoint> mechanismSliderKnee;
  Ref<Additional::LevelPit> levelPit;
  std::vector<Ref<WeaponPart>> sawMechanismParts;  // it needs all of them
  Ref<Character::CharacterBase> trafficStickman;
  Ref<ParticleSystem> diggingUprightParticles;
  Ref<SceneObject> startDiggingParticles;
  float closedGatePosition = 1.234f, openedGateosition = 0.78f;
  FIELDS(EnemyBossDigger, GroundWeaponGeneric, gateMovingDuration, magnetSpawnerChangeDurationFrequency,
         groundLockMovingSpeed, firstKneeSpeed, secondKneeSpeed, sliderKneeSpeed, secondKneeDiggingSpeed,
         towerFallStageDuration, towerFallTime, towerFallOffset, trafficStickmanSpeed, trafficStickmanMovingToXPos,
         distanceBtwTrafficStickmanAndBossToEnableRagdoll, trafficStickmanFlyForce, dronsGate, magnetSpawnerJoint,
         partsForIgnoreGround, groundLockers, mechanismFirstKnee, mechanismSecondKnee, mechanismSliderKnee, levelPit,
         sawMechanismParts, trafficStickman, diggingUprightParticles, startDiggingParticles, closedGatePosition,
         openedGateosition)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnArrivedToDestination() override;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  // The values run from 0 to 2 in the order in which the class comment lists the crew; keep the
  // two in step.
  enum Crew { Driver, Starter, Anchorman };

  // Only the saw mechanism counts here: while it is whole the answer stays true, whatever has
  // become of the other weapons.
  bool FightsOnDisarmed() const override { return !IsSawMechanismDestroyed(); }
  void RestMechanism();
  void IgnorePartsWithObject(Collider& collider);
  Routine MagnetSpawnerEffect();
  void DirectTraffic();
  void ThrowTrafficStickman(Vector2 impulse);
  void PlayOnCrew(Crew member, const std::string& state);
  Routine WaitGroundFixed();
  Routine StartSawMechanism();
  Routine UntilThawed();
  void BeginDigging();
  // An empty offset is a case of its own and not the same as 0, which is a real distance.
  void DigPitFrom(std::optional<float> offsetFromEdge);
  void StopDigging();
  Routine TowerFallTimer();
  void OnContinued();
  void FillPit();
  void LockSawMechanism(bool locked);
  bool IsSawMechanismFrozen() const;
  bool IsSawMechanismDestroyed() const;

  // Two handles, so that either routine can be stopped while the other runs on.
  RoutineHandle digging, towerFall;
  Ref<Collider> ledge;  // of the tower that it digs under
  Ref<PlayerWeaponController> sinkingPlayer;
  float playersHeight = 0;  // before he began to sink
  Vector3 trafficStickmanStart;
  // A double, because a float loses fractions of a second once a running clock has grown large.
  double timeToAddSpeedTrafficStickman = -1;  // in real time
  bool isTrafficStickmanStopped = false, trafficStickmanKilled = false, diggingStarted = false;
};

}  // namespace Logic::Weapon
