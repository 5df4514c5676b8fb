/*
 * Steers a hinged launcher by finger or mouse. Both controls end in Obey: a release fires with the
 * stored shootPower, while a drag works out the power, turns the swivel, then draws the flight
 * path or, with nothing loaded, may fetch a projectile. ReadHinge has to run before the first
 * turn, as the turning and the crew's pose rely on its range.
 */
#include "game/player/launchers/SwivelLauncher.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// The range is relative to the angle at which the swivel stands now, so this must run before it
// has been turned. At 10 degrees, limits of -30 and 60 give -50 to 40.
void SwivelLauncher::ReadHinge() {
  launcherDefaultRotation = Swivel().transform.LocalRotation();
  float angle = DeltaAngle(0, Swivel().transform.LocalAngle());
  JointLimits limits = Swivel().Get<HingeJoint>()->limits;
  minLauncherRotate = angle - limits.upper;
  maxLauncherRotate = angle - limits.lower;
}

void SwivelLauncher::SpawnWeapon() {
  BallistaBase::SpawnWeapon();
  controlFinger = noFinger;
}

void SwivelLauncher::MobileControl() {
  if (!IsInputBlocked(Swivel())) Obey(FollowFinger());
}

void SwivelLauncher::EditorControl() {
  if (!IsInputBlocked(Swivel())) Obey(FollowMouse());
}

void SwivelLauncher::Obey(Gesture gesture) {
  ForgetIfBroken(projectile);
  if (gesture == Gesture::Released) Shoot();
  if (gesture != Gesture::Dragging) return;
  GetShootDistance();
  RotateLauncher();
  if (projectile)
    Aiming(shootPower);
  else if (MayReload())
    BorrowProjectileFromPool(ProjectileType::None);
}

float SwivelLauncher::LongestPull() { return GameMath::maxAimingSwipeDistance - 4; }

// With a minimum of 2 and a longest pull of 10, pulls of 1, 5 and 30 give 0.2, 0.5 and 1.
float SwivelLauncher::PullShare() const {
  return std::clamp(Pull(), GameMath::minAimingSwipeDistance, LongestPull()) / LongestPull();
}

// Past the longest pull the slope no longer counts. With a minimum of 2, least 20 and perUnit 3, a
// pull of 5 gives 20 + 3 * 3 = 29.
float SwivelLauncher::PowerOfPull(float least, float perUnit, float beyond) const {
  if (Pull() > LongestPull()) return beyond;
  return least + std::max(0.0f, Pull() - GameMath::minAimingSwipeDistance) * perUnit;
}

// It never points backwards: a drag to the right counts as its mirror image.
void SwivelLauncher::CalculateAngleToRotate() {
  Vector2 back = swipeStartPosition - swipeEndPosition;
  angleToRotate = Vector2{std::abs(back.x), back.y}.Angle();
}

void SwivelLauncher::RotateLauncher() {
  TurnWithin(minLauncherRotate, maxLauncherRotate);
  SetCharactersAnimatorTime();
}

// In slow motion it follows the finger as fast as ever.
void SwivelLauncher::TurnWithin(float lowest, float highest) {
  CalculateAngleToRotate();
  // Inverted before it is clamped, so that the result still lies within the hinge's range.
  if (Global::DataManager::instance->IsInversionEnabled()) angleToRotate = -angleToRotate;
  angleToRotate = std::min(std::max(angleToRotate, lowest), highest);
  RotateItself(SlowMotion::Pace());
}

void SwivelLauncher::RotateItself(float speedMulti) { TurnTowardsAim(Swivel().transform, speedMulti); }

void SwivelLauncher::TurnTowardsAim(Transform& swivel, float speedMulti) const {
  // Covers a share of the remaining angle each frame: at 1/60 s and a pace of 1 that is 0.4, so
  // from 10 towards 60 it gets to 30.
  swivel.SetLocalAngle(LerpAngle(swivel.LocalAngle(), angleToRotate, Time::frame * 24 * speedMulti));
}

void SwivelLauncher::SetCharactersAnimatorTime() {
  PoseCrew(InverseLerp(minLauncherRotate, maxLauncherRotate, angleToRotate));
}

void SwivelLauncher::Aiming(Vector2 shootVector) {
  if (!CanPreview(projectile)) return;
  std::vector<Vector2> places = Flight(*projectile->GetBody(), projectilePosition->Position(), shootVector, 180, 20);
  // Starts at 1, so the first place of the flight gets no dot.
  for (int i = 1; i < std::ssize(places); i++)
    if (catapultAim.at(i)) DrawAimPoint(i, shootVector, places[i]);
}

void SwivelLauncher::DrawAimPoint(int aimStep, Vector2 shootVector, Vector2 aimPos) {
  ShowDot(aimStep, shootVector, aimPos);
}

void SwivelLauncher::PartDestroyed(bool isCritical) {
  if (isCritical && !isDestroyed) WeaponDestroyed();
}

void SwivelLauncher::LauncherDestroyed(SceneObject&) {
  canShoot = false;
  if (!weaponCharacters.empty()) weaponCharacters[0]->CatapultDestroyed(false);
}

void SwivelLauncher::Collapse() {
  // Set first, so that a further call of PartDestroyed or WeaponDestroyed does not collapse it
  // again. The base is called by its qualified name, since the virtual call would end at that same
  // guard.
  isDestroyed = true;
  EndControl();
  StopRoutines();
  WeaponGeneric::WeaponDestroyed();
  for (const auto& character : weaponCharacters) character->CatapultDestroyed(false);
  Body& body = *Swivel().Get<Body>();
  body.SetGravityScale(3.5f);
  body.SetSpinDrag(0);
  body.SetDrag(0);
  body.SetMass(10);
  FreeLoadedCatapult();
}

}  // namespace Logic::Weapon
