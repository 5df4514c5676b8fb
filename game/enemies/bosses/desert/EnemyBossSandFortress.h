/*
 * Holds the state of a desert boss whose drill hangs from a joint, is let go after a delay, then
 * runs along a path and explodes at its end. The run has a fixed order: HangUpBoer resets it,
 * ReleaseBoer opens the joint, a touch of the ground leads to StartMovingBoer, waypoints choose
 * the speed curve, and OnBoerPathDestinationComplete ends it. The count of lost generators ties
 * the guns' half of the fight to the drill's, because it picks the entry of the speed table. Some
 * vectors are paired by index, so their lengths must be changed together.
 */
#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Curve.h"

class HingeJoint;
class Material;
class ParticleSystem;
class SliderJoint;
namespace Logic::Additional {
class Explosive;
class PhysicsPath;
class PhysicsPathPoint;
}  // namespace Logic::Additional
namespace Logic::Projectile {
class FireStream;
}

namespace Logic::Weapon {

// A fortress that comes as a mirage and sends a drill under the ground to the tower. Each generator that it loses slows
// the drill, and wakes another gun. Its first modules are those of its front cannons, which always come back.
class EnemyBossSandFortress : public GroundWeaponGeneric, public ICollisionDetector {
 public:
  // Seconds that ReleaseBoer waits before it lets the drill go; the drill may be destroyed in that
  // time, and then nothing is released.
  float delayToStartBoerMoving = 2;
  float cannonRespawnTime = 4;
  // Read with at(), so it needs at least as many entries as there are generators. With four
  // generators and one lost, the index is 4 - 1 - 1 = 2 and the factor 0.8.
  std::vector<float> boerSpeedDependAmountGenerators{0.3f, 0.5f, 0.8f, 1};  // with one generator left, two …
  float delayToSpawnBird = 1, spawnBirdInterval = 7;
  float boerTorqueForce = 10000;
  float intervalPlayLights = 0.15f, delayToPlayParticleWave = 2;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideFirestreamData;
  std::vector<Ref<UniversalWeaponBase>> basicWeapons;
  std::vector<Ref<UniversalWeaponBase>> stageWeapons;     // the first at once, then one for each lost generator
  std::vector<Ref<WeaponPart>> generators, overlapParts;  // a generator takes the part of its index with it
  std::vector<Ref<WeaponPart>> frontCannons;
  std::vector<Ref<SliderJoint>> cannonGates;
  Ref<WeaponPart> boer;
  Ref<SceneObject> defaultBoerPath;                       // unless its level names one
  // The vertical one also marks the shaft: the horizontal one starts to grow only when the drill
  // is more than 0.5 to the left of it.
  Ref<SceneObject> verticalBoerMask, horizontalBoerMask;  // the tunnel: each is stretched along its y axis
  // Must be reset before each run, which HangUpBoer does; it goes off at the end of the path.
  Ref<Additional::Explosive> boerExplosive;
  std::vector<Ref<SceneObject>> GroundPitsMask;  // they outlast the drill
  // Its motor spins the drill during the run. It is not the joint that the drill hangs from, which
  // is boerHingeJoint2D.
  Ref<HingeJoint> boerHearJoint;
  std::vector<Ref<SceneObject>> boerChains;
  Curve generatorLightEase = Curve::Line(0, 1);
  Ref<WeaponPart> fireStreamLauncher;
  Ref<ParticleSystem> chainExplosionParticle;
  std::vector<Ref<SceneObject>> generatorLights;
  std::vector<Ref<ParticleSystem>> boerLights;
  Ref<ParticleSystem> eyeWave;
  Ref<Material> mirageMaterial;
  float durationMirageEffect = 3;
  PlaySoundSettings revealingSound{"SandFortres_Enabling"}, generatorsSound{"SandFortres_Charging", 0, 0.5f},
      fireStreamSound{"Pet_Flamethrower_Shot"};
  FIELDS(EnemyBossSandFortress, GroundWeaponGeneric, delayToStartBoerMoving, cannonRespawnTime,
         boerSpeedDependAmountGenerators, delayToSpawnBird, spawnBirdInterval, boerTorqueForce, intervalPlayLights,
         delayToPlayParticleWave, overrideFirestreamData, basicWeapons, stageWeapons, generators, overlapParts,
         frontCannons, cannonGates, boer, defaultBoerPath, verticalBoerMask, horizontalBoerMask, boerExplosive,
         GroundPitsMask, boerHearJoint, boerChains, generatorLightEase, fireStreamLauncher, chainExplosionParticle,
         generatorLights, boerLights, eyeWave, mirageMaterial, durationMirageEffect, revealingSound, generatorsSound,
         fireStreamSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType type) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  virtual void OverrideFirestreamData(Projectile::BaseProjectile& projectile);
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void FallAsleep();
  void WeaponPartFade(float value, float duration);
  void Appear();
  Routine LerpMirageEffect();
  void ActivateBoss();
  Routine PlayParticlesTimer();
  void OnWaveWorked();
  void SendBirdsSoon();
  Routine BirdSpawn();

  void ChangeCannonGateState(size_t index, bool isClosed);
  void OnCannonDestroyed(size_t index);
  Routine RespawningCannonRoutine(size_t index);
  void OnCannonRespawned(size_t index);
  void OnGeneratorDestroyed(size_t index);
  void StopFireStream();

  // In EnemyBossSandFortressDrill.cpp
  void HangUpBoer();
  Routine ReleaseBoer();
  void StartMovingBoer();
  void OnBoerWaypoint(int waypoint);
  float BoerSpeedFactor() const;
  void SetVerticalBoerMaskSize();
  void SetHorizontalBoerMaskSize();
  void OnBoerPathDestinationComplete();

  std::vector<Ref<WeaponPart>> cannonGateParts, partsSafeAtFirst;
  std::vector<JointMotor> lastGateMotor;  // for the thaw
  std::vector<RoutineHandle> spawnCannonRoutines;
  // Starts the drill at the top of the speed table when 0; BoerSpeedFactor clamps the index, so
  // losing all generators is allowed.
  int amountDestroyedGenerators = 0;
  Ref<SceneObject> loadedBirdTemplate;
  Ref<Projectile::FireStream> fireStream;
  bool isFallingApart = false;

  // Doubles as a flag: while it is enabled the drill still hangs, and contacts with the ground are
  // ignored.
  Ref<HingeJoint> boerHingeJoint2D;
  Ref<Additional::PhysicsPath> boerPath;
  // Tested as a bool to tell whether the run has begun, which blocks a second start and holds back
  // the tunnel masks.
  Tween boerMovingTween;
  // Null until the drill passes a point that changes the speed; until then the run goes at time
  // scale 1, whatever the generators.
  Ref<Additional::PhysicsPathPoint> movingLastChangedParamsPoint;
  float movingDistanceBetweenPoints = 0;
  // The longest stretch so far. The tunnel never shrinks during a run, so these must go back to 0
  // together with the masks.
  float lastVerticalScale = 0, lastHorizontalScale = 0;
  // Local positions by index of GroundPitsMask, needed to put the pits back under the boss.
  std::vector<Vector3> pitPlaces;
};

}  // namespace Logic::Weapon
