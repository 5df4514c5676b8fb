#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "game/modes/tank/enemies/ground/ITankModeGroundUnitMovingLogic.h"

class ChildToParentCollision;
class DistanceJoint;
class HingeJoint;
class ParticleSystem;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponCannon;
}

namespace Logic::Weapon {

// Drives at the tank, and stops every few lengths to take a mine from its stack with a crane and lay it on the road.
// The arm is drawn 45 degrees to the right of straight up; stack and drop point lie to the right of its hinge.
class EnemyGroundMinerCar : public GroundWeaponGeneric,
                            public ICollisionDetector,
                            public ISpringAttachPartsController,
                            public ITankModeGroundUnitMovingLogicStateMachineInitializer {
 public:
  // A tween reads these only when its turn has come, so an earlier step can still fill them in.
  struct RopeLengthChange {
    float from = 0, to = 0;
  };
  struct BalkRotationChange {
    float toX = 0;  // in the world
  };

  Ref<Transform> minesStack, craneUpPoint, mineDropPoint;
  Ref<ChildToParentCollision> minesStackCollision;
  Ref<SceneObject> magniteCollision;
  Ref<HingeJoint> craneBalk;
  Ref<DistanceJoint> craneRope;
  Ref<UniversalWeapon::UniversalWeaponCannon> miner;  // whose projectile is the mine
  Ref<WeaponPart> ropeHolder;
  Ref<SpriteRenderer> craneRopeRenderer;  // as wide as the rope
  Ref<Sprite> ropeTexture;
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<WeaponPart>> brokeWhenExploded;
  Ref<ParticleSystem> magnetFx;
  Ref<WeaponPart> propeller;
  PlaySoundSettings propellerFx, plantMineFx, craneWorkFx;
  RangedFloat moveBeforeMining{6, 7};
  float balkRotationDuration = 2, ropeChangeLengthDuration = 2, stageDelay = 0.2f;
  FIELDS(EnemyGroundMinerCar, GroundWeaponGeneric, minesStack, craneUpPoint, mineDropPoint, minesStackCollision,
         magniteCollision, craneBalk, craneRope, miner, ropeHolder, craneRopeRenderer, ropeTexture, explosive,
         brokeWhenExploded, magnetFx, propeller, propellerFx, plantMineFx, craneWorkFx, moveBeforeMining,
         balkRotationDuration, ropeChangeLengthDuration, stageDelay)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnArrivedToDestination() override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  const std::vector<Ref<WeaponPart>>& GetAttachedToStringParts() const override { return noParts; }
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void BeginPlantingMine();
  void EndPlantingMine();
  void DropMine();
  void DriveOnIfFree();
  Tween RotateBalkAbove(std::shared_ptr<BalkRotationChange> target);
  Tween SetRopeLength(std::shared_ptr<RopeLengthChange> changes);
  float BalkAngleAbove(float x) const;
  void LockBalk(float jointAngle);
  float HeightAbove(const Transform& place) const;  // of the crane's tip
  Vector2 DefaultCranePosition() const;
  void PlanNextMine();

  void TryExplode();
  void OnRopeHolderBroken(Ref<WeaponPart>);
  void OnPropellerBroken(Ref<WeaponPart>) { StopPropellerSound(); }
  void PlayPropellerSound();
  void StopPropellerSound();

  static inline const std::vector<Ref<WeaponPart>> noParts;  // the drawn rope hangs below the arm, and goes with that

  float craneUpAdjustment = 0, craneBalkLength = 0, initialRopeDistance = 0;
  Vector2 defaultCraneLocalPosition;  // as what carries the arm sees it
  Ref<TankModeGroundUnitMovingLogic> mover;
  float lastMineX = 0, nextMineShift = 0;
  bool isWaitingForMinesStack = false, weaponDestroyed = false, propellerSoundPlaying = false;
  Tween craneAnimation;
};

}  // namespace Logic::Weapon
