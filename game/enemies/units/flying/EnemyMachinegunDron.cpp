/*
 * Launches a drone in two steps: tweens carry it clear and level it, and then the grid controller
 * takes over. StartFlying begins DelayFly, which starts the tweens and a second routine that waits
 * before it looks for a grid cell. Frost kills the tweens, and the second routine checks for frost
 * and destruction itself.
 */
#include "game/enemies/units/flying/EnemyMachinegunDron.h"

#include "game/combat/controller/WeaponController.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void EnemyMachinegunDron::SpawnWeapon() {
  FlyWeaponGeneric::SpawnWeapon();
  WeaponController()->transform.SetLocalScale({1, 1, 1});
  propellerAnimator->SetEnabled(true);
}

void EnemyMachinegunDron::StartFlying(Vector3, float startFlyingOffsetX) {
  flyStartDelayer = StartRoutine(DelayFly(startFlyingOffsetX));
}

Routine EnemyMachinegunDron::DelayFly(float startFlyingOffsetX) {
  co_await Seconds(0.1f);
  // The offset is taken from x, so 3 moves a drone from 10 to 7. It also counts in the test for a
  // low start: a height of -3 with an offset of 2 gives -1, and the drone climbs.
  Vector3 here = transform.Position();
  // One that starts low climbs towards the grid.
  float climb = here.y + startFlyingOffsetX < 0 ? static_cast<float>(Random::Shared().Range(6, 9)) : 0;
  float seconds = delayToStartFly + 0.1f;
  startMoveTween = MoveTo(transform, {here.x - startFlyingOffsetX, here.y + climb, 0}, seconds).Ease(Ease::Linear);
  startRotationTween = RotateLocalTo(transform, Vector3{}, seconds).OnEnd([this] { AimAnew(); });
  StartRoutine(StartFlyWithDelay(delayToStartFly));
  PlayFlyingSound();
  // This routine is at its end, so WeaponDestroyed should find no old handle to stop.
  flyStartDelayer = {};
}

// One that hatches head down has taken its first aim at the ground.
void EnemyMachinegunDron::AimAnew() {
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons)
    if (auto* gun = dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get())) gun->RecalculateAngles();
}

Routine EnemyMachinegunDron::StartFlyWithDelay(float delay) {
  using Pathfind::PathFindFlyGrid;
  co_await Seconds(delay);
  // No handle is kept for this routine, so it must look again after the wait. Without a grid the
  // drone does not start.
  if (isFrozen || isDestroyed || !PathFindFlyGrid::instance) co_return;
  ChangeAllPartsBodyType(BodyKind::Kinematic);
  // If no cell is found, the drone gets no flight on the grid.
  if (auto cell =
          PathFindFlyGrid::instance->FindNearestCellPoint(PathFindFlyGrid::GridType::Enemy, transform.Position()))
    flyOnGridController->StartFlying(cell->x, cell->y);
}

void EnemyMachinegunDron::FrozenAllPart() {
  propellerAnimator->SetEnabled(false);
  FlyWeaponGeneric::FrozenAllPart();
  // A tween left running would go on moving a drone that should be falling.
  startMoveTween.Kill();
  startRotationTween.Kill();
}

void EnemyMachinegunDron::CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) {
  // A missing part skips the crash and leaves the matter to the base class.
  if (part) {
    flyOnGridController->DisableFly();
    WeaponDestroyed();
    part->PartHit(99999);
  }
  FlyWeaponGeneric::CollisionWithObstacle(part);
}

void EnemyMachinegunDron::WeaponDestroyed() {
  FlyWeaponGeneric::WeaponDestroyed();
  flyStartDelayer.Stop();
}

}  // namespace Logic::Weapon
