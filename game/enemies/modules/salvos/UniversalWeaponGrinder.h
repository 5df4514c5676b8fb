/*
 * Declares a weapon that runs a stone through loading and shooting stages and fires pieces in
 * place of a single shot. Its public fields describe the paths, the nozzles, the critical parts
 * and the look of the pieces. The part and physics callbacks pause, resume or adjust the tweens
 * that the private steps start, so those tweens, the status and the point counter have to stay in
 * agreement.
 */
#pragma once
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class Sprite;
namespace Logic::Additional {
class PhysicsPathPoint;
class StandartPhysicsPath;
}  // namespace Logic::Additional

namespace Logic::Weapon::UniversalWeapon {

// A stone crusher. A boulder rolls in, is pushed into the works, and leaves all its nozzles at once, in pieces.
class UniversalWeaponGrinder : public UniversalWeaponBase, public IHasDamageMultipliers {
 public:
  INNER_ENUM(Status, Stay = 0, Loading = 1, Shooting = 2)

  float projectileShootForceMultipliar = 1;  // the impulse of a piece
  // Lowest and highest scale; each piece draws its own between them.
  std::vector<float> crushedPartsScale{0.4f, 0.8f};
  float delayBeforeShoot = 0.5f;  // from the button to the push, in real time
  SoundName soundEffectName = "CannonShoot";
  ProjectileType projectileType = ProjectileType::Steel;
  // One is drawn for each piece; when empty, the pieces keep their own sprite.
  std::vector<Ref<Sprite>> projectileSpritesForReplace;
  Ref<SceneObject> objectForCrush;
  std::vector<Ref<Transform>> crushedPartsShootPositions;  // each shoots against its x axis
  // The stone stands still while one of them is frozen, and the weapon is lost with the first that
  // breaks.
  std::vector<Ref<WeaponPart>> criticalParts;
  Ref<Additional::StandartPhysicsPath> loadObjectPath, shootObjectPath;
  Ref<Animator> pushMechanismAnimator;
  FIELDS(UniversalWeaponGrinder, UniversalWeaponBase, projectileShootForceMultipliar, crushedPartsScale,
         delayBeforeShoot, soundEffectName, projectileType, projectileSpritesForReplace, objectForCrush,
         crushedPartsShootPositions, criticalParts, loadObjectPath, shootObjectPath, pushMechanismAnimator)

  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  virtual void LoadProjectileToCannon(int index);
  virtual void Shoot(Vector2 shootVelocity);
  bool IsMechanismDestroyed() const;
  bool IsMechanismFrozen() const;

  void StartWeaponRecharge(bool isFastSpawnShoot) override;
  void FreeLoadedWeapon() override {}
  void StopWeaponShooting() override;
  void WeaponDestroyed() override;
  void Reset() override;
  void OnPartFrozen(WeaponPart&) override { PauseIfFrozen(); }
  void OnPartUnFrozen(WeaponPart&) override;
  void OnPartDestroyed() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;

 private:
  Routine WeaponRecharge(float time);
  void OnWeaponRecharged() { StartObjectMoving(Status::Loading); }
  void StartObjectMoving(Status status);
  void StartObjectMovingTween(const Additional::StandartPhysicsPath& path);
  void EndLeg();
  Routine OnStoneReachedDestination();
  void Push();
  void Crush();
  void ShootObjectCrushedParts();
  void PutStoneAtStart();
  void PauseIfFrozen();
  // Stay falls to the loading path as well, so StartObjectMoving turns that status away before it
  // asks.
  Ref<Additional::StandartPhysicsPath> PathOf(Status status) const {
    return status == Status::Shooting ? shootObjectPath : loadObjectPath;
  }

  // Filled by LoadProjectileToCannon and emptied by Shoot, so it is null between nozzles.
  Ref<Projectile::BaseProjectile> projectile;
  Tween objectMovingTween, objectRotationTween, shootDelayTween;
  Ref<Additional::PhysicsPathPoint> movingLastChangedParamsPoint;  // from which on the speed follows a curve
  // Straight distance between the two ends of the curve, in world units; zero leaves the speed
  // alone.
  float movingDistanceBetweenPoints = 0;
  Curve movingSpeedCurve;
  float rechargeTime = 0;
  ExtraValuesCollection damageMultipliers;
  Status objectStatus = Status::Stay;
  // The point the stone is heading for, counted from 0; the leg to point 0 begins at the path's
  // start point.
  size_t nextPathPointId = 0;
};

}  // namespace Logic::Weapon::UniversalWeapon
