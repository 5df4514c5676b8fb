/*
 * Runs a catapult with one stone, whose rest angle is first estimated from the hinge and later
 * measured. Drawing subtracts from that angle, and one ShootVector serves both preview and throw,
 * so the dots match the flight.
 */
#include "game/player/launchers/catapults/Player_Island_Catapult.h"

#include "game/data/tuning/GameMath.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Catapult {

// For whoever aims before the spoon has settled: it will rest at the stop of its hinge.
void Player_Island_Catapult::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                              ::WeaponController& controller) {
  TankMountable::InitializeWeapon(projectileControl, controller);
  // The larger limit is taken whichever field holds it. Limits of 70 and 0 turn a template angle
  // of 10 into -60.
  for (int i = 0; i < SpoonCount(); i++) spoonDefaultRotation[i] -= std::max(minSpoonRotate[i], maxSpoonRotate[i]);
}

void Player_Island_Catapult::SpawnWeapon() {
  TankMountable::SpawnWeapon();
  CallAfter(1, Clock::Game, this, [this] { ReadRestOfSpoon(); });
}

// A spoon that has been drawn meanwhile may be anywhere.
void Player_Island_Catapult::ReadRestOfSpoon() {
  // DrawSpoon stores the clamped pull, so a distance of zero tells that no draw has happened.
  if (object.IsActive() && aimingDistance == 0) spoonDefaultRotation[0] = catapultSpoons[0]->transform.LocalAngle();
}

void Player_Island_Catapult::SetSpoonRotation() {
  isAiming = true;
  angleToRotateSpoon[0] = spoonDefaultRotation[0] - DrawnAngle();
}

void Player_Island_Catapult::LoadProjectileToCatapult(int) {
  PlayerCatapultBase::LoadProjectileToCatapult(0);
  HideTrailOfSteel(projectiles[0]);
}

Vector2 Player_Island_Catapult::ShootVector() const {
  return GameMath::GetCatapultShootVector(GameSide(), aimingDistance, projectileScaleFactor) *
         weaponShootSpeedMultiplier;
}

void Player_Island_Catapult::Shoot(int spoonIndex) {
  // With no stone no shot is registered, yet the base call still frees the spoon.
  if (projectiles[0]) ThrowAndAnnounce(ShootVector(), RegisterShotToStatistic(), catapultLaunchSound);
  PlayerCatapultBase::Shoot(spoonIndex);
  isAiming = false;
}

}  // namespace Logic::Weapon::Catapult
