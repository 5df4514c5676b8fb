#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class HingeJoint;
class ParticleSystem;
class SliderJoint;
namespace Logic::Defence {
class GroundDefenceBase;
}

namespace Logic::Weapon {

// Lifts each defence in its way, tips it into its shredder and drives on. At the tower it fires one barrel.
class EnemyGroundLoader : public GroundWeaponGeneric {
 public:
  Ref<SceneObject> lift;  // its slider is at the ground at the upper limit; its hinge tips it
  Ref<SliderJoint> liftMovingJoint;
  Ref<HingeJoint> coverHingeJoint;  // of the shredder
  Ref<SceneObject> mainPart;
  Ref<SceneObject> liftPoint;  // what lies left of it is in the way
  Ref<SceneObject> cylinder, burrelSpawnPosition;
  ProjectileType projectileType = ProjectileType::Stone;
  float delayShootBarrel = 2;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;
  std::vector<Ref<WeaponPart>> partForDestroy;  // blown off by the shot
  std::vector<Ref<ParticleSystem>> rubbishParticles;
  Ref<Animator> arrows;
  float motorLiftTorque = 1000000;
  float groundDefenceGravityScaleDivider = 5;  // in the shredder
  Ref<ParticleSystem> steamParticle;
  SoundName loadingSound{"Loader_Load"}, shrederingSound{"Loader_Shredding"};
  FIELDS(EnemyGroundLoader, GroundWeaponGeneric, lift, liftMovingJoint, coverHingeJoint, mainPart, liftPoint, cylinder,
         burrelSpawnPosition, projectileType, delayShootBarrel, overrideData, partForDestroy, rubbishParticles, arrows,
         motorLiftTorque, groundDefenceGravityScaleDivider, steamParticle, loadingSound, shrederingSound)

  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void PauseWeaponMoving() override;
  void UnPauseWeaponMoving() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override {}
  void OnBubbleStateChanged(bool state) override;
  void OnFrame() override;

 private:
  using DefenceRef = Ref<Defence::GroundDefenceBase>;

  void CheckDistanceToLastGroundDefence();
  DefenceRef DefenceInTheWay() const;
  bool IsLiftWithin(float distance, const Transform& other) const;
  void RestartMover(float speedMultiplier);

  Routine StartLiftLoad(DefenceRef defence);
  Routine Approach();
  Routine Lift(Ref<Body> load);
  Routine Tip(Ref<Body> load);
  Routine Shred(Ref<Body> load);
  Routine PutLiftBack();
  Routine UntilMachineThaws();
  Routine Checkpoint();
  void ScrapHeldDefence();
  void StopShredding();
  bool IsLiftFree() const;
  bool IsDriverDancing() const;
  bool IsWheelFrozen() const;
  void PlayDriver(std::string_view state) const;

  Routine ShootBarrel();
  void LoadProjectile();
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  void Shoot();
  void BlowOffParts();
  Routine DelatDestroyWeapon();

  bool isGroundDefenceOnWay = true;  // it may begin a new lift
  bool isDoneLifting = true;         // it may drive
  bool startLifting = false;         // the lift is close to its defence
  bool isDestinationPointReached = false, isBarrelShoot = false, isCatcheBubble = false;
  DefenceRef groundDefence;
  bool destroyGroundDefenceOnWeaponDestroyed = false;
  Ref<Projectile::BaseProjectile> projectileBarrel;
  Tween moverTween, rotateShakeTween;
  RoutineHandle lifting, moveUnpauser;
};

}  // namespace Logic::Weapon
