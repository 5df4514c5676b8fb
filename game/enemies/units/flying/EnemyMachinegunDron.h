#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

// A drone. It hops clear of whatever has launched it, levels out, and then roams. It shatters on an obstacle, and
// takes a piece of that with it.
class EnemyMachinegunDron : public FlyWeaponGeneric, public IAdditionalUnit {
 public:
  Ref<Animator> propellerAnimator;
  float delayToStartFly = 0.6f;  // from the start of the hop
  FIELDS(EnemyMachinegunDron, FlyWeaponGeneric, propellerAnimator, delayToStartFly)

  void SpawnWeapon() override;
  void OnSpawnedAsChild(Ref<Transform> /*parent*/) override {}
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void FrozenAllPart() override;
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) override;
  void WeaponDestroyed() override;

 protected:
  Routine DelayFly(float startFlyingOffsetX);
  Routine StartFlyWithDelay(float delay);
  void AimAnew();

  Tween startMoveTween, startRotationTween;
  RoutineHandle flyStartDelayer;
};

}  // namespace Logic::Weapon
