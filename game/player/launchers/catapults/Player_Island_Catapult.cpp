#include "game/player/launchers/catapults/Player_Island_Catapult.h"

#include "game/data/tuning/GameMath.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Catapult {

// For whoever aims before the spoon has settled: it will rest at the stop of its hinge.
void Player_Island_Catapult::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                              ::WeaponController& controller) {
  TankMountable::InitializeWeapon(projectileControl, controller);
  for (Spoon& spoon : spoons) spoon.defaultRotation -= std::max(spoon.minRotate, spoon.maxRotate);
}

void Player_Island_Catapult::SpawnWeapon() {
  TankMountable::SpawnWeapon();
  CallAfter(1, Clock::Game, this, [this] { ReadRestOfSpoon(); });
}

// A spoon that has been drawn meanwhile may be anywhere.
void Player_Island_Catapult::ReadRestOfSpoon() {
  if (object.IsActive() && aimingDistance == 0) spoons[0].defaultRotation = spoons[0].arm->LocalAngle();
}

void Player_Island_Catapult::SetSpoonRotation() {
  isAiming = true;
  spoons[0].angleToRotate = spoons[0].defaultRotation - DrawnAngle();
}

void Player_Island_Catapult::LoadProjectileToCatapult(int) {
  PlayerCatapultBase::LoadProjectileToCatapult(0);
  HideTrailOfSteel(spoons[0].projectile);
}

Vector2 Player_Island_Catapult::ShootVector() const {
  return GameMath::GetCatapultShootVector(GameSide(), aimingDistance, projectileScaleFactor) *
         weaponShootSpeedMultiplier;
}

void Player_Island_Catapult::Shoot(int spoonIndex) {
  if (spoons[0].projectile) ThrowAndAnnounce(ShootVector(), RegisterShotToStatistic(), catapultLaunchSound);
  PlayerCatapultBase::Shoot(spoonIndex);
  isAiming = false;
}

}  // namespace Logic::Weapon::Catapult
