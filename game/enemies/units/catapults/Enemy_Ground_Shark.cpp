/*
 * Works a wheeled catapult whose shutter has to open before the spoon can throw. The base class's
 * frame loop aims through SetSpoonRotation and then calls WindUp on the following ready frames.
 * WindUp starts OpenShutter, which lets the spoon's spring go half a second later, and throws once
 * that spring is off and the spoon has sunk. Shoot then has the shutter closed again. SetShutter
 * keeps shutterWorking and the joint's motor in step.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/units/catapults/WheeledCatapult.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

// A catapult on wheels whose spoon lies behind a shutter, which opens only for a throw.
class Enemy_Ground_Shark : public WheeledCatapult {
 public:
  Ref<HingeJoint> shutterJoint;
  FIELDS(Enemy_Ground_Shark, WheeledCatapult, shutterJoint)

  void StartWeaponMoving(float position, float speedMultiplier) override;
  void UnPauseWeaponMoving() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;

 protected:
  const char* DrivingSound() const override { return "CatapultMoving"; }
  bool HasPassed(float x) const override { return weaponParts.front()->transform.Position().x < x + 4; }
  void SetSpoonRotation(int spoonIndex) override;
  void WindUp(int spoonIndex) override;
  bool CheckSpoonRotation(int spoonIndex) const { return HasSpoonSunk(spoonIndex); }

 private:
  static constexpr JointMotor shutterOpening{100, 20000}, shutterClosing{-200, 20000};

  Routine OpenShutter(int spoonIndex);
  Routine CloseShutter();
  void SetShutter(bool open);

  bool shutterWorking = false;
};

void Enemy_Ground_Shark::StartWeaponMoving(float position, float speedMultiplier) {
  SetShutter(false);
  WheeledCatapult::StartWeaponMoving(position, speedMultiplier);
}

// Undoes PauseWeaponMoving at normal speed. One that has already arrived has isMoving false and
// must stay where it is, hence the early return.
void Enemy_Ground_Shark::UnPauseWeaponMoving() {
  if (!isMoving) return;
  Drive(1);
  OnMovingPartUnFrozen();
}

void Enemy_Ground_Shark::SetSpoonRotation(int spoonIndex) {
  float angle = AimedAngle(spoonIndex);
  // An angle beyond half a turn is taken the other way round: -200 becomes -160, while -90 becomes
  // 90.
  angleToRotateSpoon[spoonIndex] = angle < -180 ? -360 - angle : -angle;
}

void Enemy_Ground_Shark::WindUp(int spoonIndex) {
  // WindUp runs again on later frames of the same throw; shutterWorking keeps those from starting
  // a second opening.
  if (!shutterWorking) StartRoutine(OpenShutter(spoonIndex));
  if (!catapultSpoonSprings[spoonIndex]->Enabled() && CheckSpoonRotation(spoonIndex)) Shoot(spoonIndex);
}

Routine Enemy_Ground_Shark::OpenShutter(int spoonIndex) {
  SetShutter(true);
  co_await Seconds(0.5f);
  // The catapult may have been destroyed during the wait.
  if (!isDestroyed) DisableSpoonSpring(spoonIndex);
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
