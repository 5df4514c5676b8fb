#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"

namespace Logic::Part {
class GroundDefencePart;
}

namespace Logic::Projectile {
class SawProjectileTeeth;

// A blade that spins up on its launcher. Its teeth cut the harder the faster it spins, each contact slows it, and it
// sticks in what is not metal.
class SawSimpleProjectile : public BaseProjectile, public IEvenlyHardProjectile {
 public:
  float minSawTeethDamage = 15, maxSawTeethDamage = 30;  // at no spin, and at full charge
  float timeToGainFullCharge = 3;
  float maxRotationSpeedMultiplier = 1;
  int maxHitToStop = 25;
  float pauseToStuck = 0.01f;
  int timesEachTeethCanHitPart = 1;
  bool isInvertRotation = false;
  bool overrideCanIgnoreShield = false;
  int overrideIgnoreShieldMaxCount = 0;
  FIELDS(SawSimpleProjectile, BaseProjectile, minSawTeethDamage, maxSawTeethDamage, timeToGainFullCharge,
         maxRotationSpeedMultiplier, maxHitToStop, pauseToStuck, timesEachTeethCanHitPart, isInvertRotation,
         overrideCanIgnoreShield, overrideIgnoreShieldMaxCount)

  float overridedDamagePercent = 1;

  // A value below 0 keeps what it has.
  void OverrideProjectileInfo(float minDamage, float maxDamage, float chargeTime, float maxRotationSpeed,
                              int hitCountToStopRotation);
  void OverrideProjectileDamageBy(float percent) { overridedDamagePercent = percent; }
  float GetChargeState() const { return currentRotationAngleAtLaunch / FullAngle(); }
  float NormalizedAngularVelocity() const;  // 1 at the shot
  void SetTeethState(bool state);
  void ChangeTeethLayer(int layer);
  bool IsAnyCanStuck(SceneObject& target) const;

  void ProjectileCatapultReaction(WeaponPart& part) override;
  float GetProjectileDefaultDamage() override;
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  bool IgnoreShieldsUsed(int chargeCount) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ChangeLaunchedSide(GameSide side) override;
  void OnPhysicsStep() override;
  void ProjectileUnstuck() override;

  // It remembers no hit, so that it cuts the same thing again and again.
  void HitInObject(int /*objectId*/) override {}
  bool IsHittedInObject(int /*objectId*/) const override { return false; }

  // Told by its teeth
  virtual void CatapultPartHit(Ref<WeaponPart> part, Vector2 position);
  virtual void ObstaclePartHit(Ref<Logic::Additional::Obstacle::ObstaclePart> part, Vector2 position);
  virtual void GroundDefencePartHit(Ref<Part::GroundDefencePart> part, Vector2 position);
  virtual void ProjectileStuckInGround(SceneObject& ground);
  virtual void ProjectileStuckInTower(SceneObject& tower) { ProjectileStuck(tower); }

 protected:
  virtual void StopProjectile() {}  // its spin is used up
  virtual void ProjectileStuck(Ref<SceneObject> target);
  virtual void StuckItself(SceneObject& target);
  void RepelInternal(RepelSettings& settings) override;

  bool forceConstantAnularVelocity = false;
  bool projectileStopped = false;

 private:
  static constexpr float rotationAnglePreLaunch = -10;  // degrees a physics step, at full charge
  static constexpr float nextEffectPause = 0.25f;

  float FullAngle() const { return rotationAnglePreLaunch * maxRotationSpeedMultiplier; }
  void Charge();
  Routine SpinAtLaunch();
  void HitToStopCountIncrease(int points);
  Routine StickAfterPause(Ref<SceneObject> target);
  bool MayStickIn(Ref<SceneObject> target) const;
  void BiteInto(const SceneObject& target);
  bool IsFirstCutInto(SceneObject& part);
  void ShowCut(EffectManager::EffectsType effect);

  std::vector<Ref<SawProjectileTeeth>> sawTeeth;
  std::vector<Ref<SceneObject>> stuckedList, hittedParts;  // in this flight
  int currentHitToStop = 0;
  float preLaunchRotationTime = 0;  // its charge, from 0 to 1
  float cachedRotationAngleAtLaunch = 0, currentRotationAngleAtLaunch = 0;
  RoutineHandle lastEffectPlayed;  // runs as long as no further one is shown
};

}  // namespace Logic::Projectile
