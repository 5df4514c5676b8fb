#include "game/enemies/units/catapults/Enemy_Ground_Shark.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

void Enemy_Ground_Shark::StartWeaponMoving(float position, float speedMultiplier) {
  SetShutter(false);
  WheeledCatapult::StartWeaponMoving(position, speedMultiplier);
}

void Enemy_Ground_Shark::UnPauseWeaponMoving() {
  if (!isMoving) return;
  Drive(1);
  OnMovingPartUnFrozen();
}

void Enemy_Ground_Shark::SetSpoonRotation(int spoonIndex) {
  float angle = AimedAngle(spoonIndex);
  angleToRotateSpoon[spoonIndex] = angle < -180 ? -360 - angle : -angle;
}

void Enemy_Ground_Shark::WindUp(int spoonIndex) {
  if (!shutterWorking) StartRoutine(OpenShutter(spoonIndex));
  if (!catapultSpoonSprings[spoonIndex]->Enabled() && CheckSpoonRotation(spoonIndex)) Shoot(spoonIndex);
}

Routine Enemy_Ground_Shark::OpenShutter(int spoonIndex) {
  SetShutter(true);
  co_await Seconds(0.5f);
  if (!isDestroyed) DisableSpoonSpring(spoonIndex);
}

bool Enemy_Ground_Shark::CheckSpoonRotation(int spoonIndex) const {
  Ref<SceneObject> spoon = catapultSpoons[spoonIndex];
  return spoon && DeltaAngle(0, spoon->transform.LocalAngle()) < angleToRotateSpoon[spoonIndex] + 1;
}

void Enemy_Ground_Shark::Shoot(int spoonIndex) {
  IsRecharged[spoonIndex] = false;
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  if (object.IsActive()) StartRoutine(CloseShutter());
  EnemyCatapultBase::Shoot(spoonIndex);
}

Routine Enemy_Ground_Shark::CloseShutter() {
  co_await Seconds(0.2f);
  if (!isDestroyed) SetShutter(false);
}

void Enemy_Ground_Shark::SetShutter(bool open) {
  shutterWorking = open;
  shutterJoint->motor = open ? shutterOpening : shutterClosing;
}

void Enemy_Ground_Shark::FreeLoadedCatapult() {
  for (const auto& seated : projectiles)
    if (seated) seated->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  DropAllSeated();
}

}  // namespace Logic::Weapon::Catapult
