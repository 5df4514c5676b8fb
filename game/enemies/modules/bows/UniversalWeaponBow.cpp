/*
 * Aims and shoots a bow through the animation of its first operator. The cannon's angle is turned
 * into a moment of the aiming clip; RotateLauncher moves the clip there and CheckCannonRotation
 * tells when it has arrived. In stickman mode, angle and force come from a set flight time to one
 * target instead, which RecalculateAnglesToShootOnlyStickmans caches and GetShootingVelocity uses
 * again at the shot.
 */
#include "game/enemies/modules/bows/UniversalWeaponBow.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/math/Kinematics.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBow::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                          Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  // A first operator must exist here, as his body serves as the launcher's position. The resting
  // rotation is kept for WeaponShoot to restore.
  bodyPart = FirstOperator()->Body()->transform;
  projectileSpawnDefaultRot = projectileSpawnPosition->LocalAngles();
}

void UniversalWeaponBow::StartWeaponRecharge(bool isFast) {
  UniversalWeaponCannon::StartWeaponRecharge(isFast);
  if (Ref<Animator> archer = FirstOperatorAnimator()) archer->Trigger("IsRecharging");
}

void UniversalWeaponBow::FillMinMaxLauncherAngles() {
  minLauncherBound = minAimingAngle;
  maxLauncherBound = maxAimingAngle;
}

void UniversalWeaponBow::RecalculateAngles() {
  if (!Enabled()) return;
  // Stickman mode takes precedence over exact aiming; the remaining case spans the angles between
  // the view's lower and upper aim points.
  if (shootOnlyPlayerStickmans) return RecalculateAnglesToShootOnlyStickmans();
  if (AimsExactly()) return RecalculateSuperAccuracyAngles();
  if (!shootWithoutRotation) FillMinMaxLauncherAngles();
  Vector2 place = launcher->transform.Position();
  SetBounds(-(place - AimPoint(bottomViewportOffset)).Angle(), -(place - AimPoint(topViewportOffset)).Angle());
}

void UniversalWeaponBow::RecalculateAnglesToShootOnlyStickmans() {
  WeaponPrepareShootingEvent()();
  ProjectileRef arrow = PeekProjectile();
  if (!arrow || !projectileSpawnPosition) return AimStraightAtPlayer();
  InfoGameplayController& view = *InfoGameplayController::instance;
  cachedTarget = ExactTarget(2);
  // The bow's height, from 0 at the bottom of the view to 1 at its top, picks the flight time; the
  // default curve gives 2 seconds throughout.
  cachedFlyingDuration = flyTimeByLauncherY.At(
      InverseLerp(view.VerticalExtendBottom(), view.VerticalExtendTop(), projectileSpawnPosition->Position().y));
  Vector2 velocity = VelocityToStickman(*arrow);
  if (!shootWithoutRotation) FillMinMaxLauncherAngles();
  // Equal bounds leave a single angle. The force is speed times mass times scale: 10 with mass 2
  // and scale 1 gives 20.
  minBound = maxBound = velocity.Angle();
  cannonShootForce = velocity.Length() * arrow->GetBody()->Mass() * projectileSettings.scaleFactor;
}

Vector2 UniversalWeaponBow::VelocityToStickman(const Projectile::BaseProjectile& arrow) const {
  return Utils::Physics::GetVelocity(projectileSpawnPosition->Position(), cachedTarget, cachedFlyingDuration,
                                     GravityOn(arrow));
}

// The loaded arrow is the one to weigh: the next in the pool may still have the size of another weapon's.
Vector2 UniversalWeaponBow::GetShootingVelocity(Vector2 trajectoryDirection) {
  bool isFree = trajectoryDirection == Vector2{} && overrideShootDirection == Vector2{};
  // A flight time of 0 means that no stickman has been aimed at yet, so the cannon's own velocity
  // applies. The value returned is velocity times mass.
  if (isFree && shootOnlyPlayerStickmans && cachedFlyingDuration > 0 && loadedProjectile && PeekProjectile())
    return VelocityToStickman(*loadedProjectile) * loadedProjectile->GetBody()->Mass();
  return UniversalWeaponCannon::GetShootingVelocity(trajectoryDirection);
}

// Inverse of ConvertAnimationTimeToAngle as long as minAimingAngle is not positive: between -30
// and 30, an angle of 15 gives 45 / 60 = 0.75. Angles beyond the limits fall outside 0 to 1, and
// the callers clamp.
float UniversalWeaponBow::TargetAnimationTime() const {
  return (cannonRotationAngle + std::fabs(minAimingAngle)) / (maxAimingAngle - minAimingAngle);
}

float UniversalWeaponBow::GetCurrentAimingAnimationTime() const {
  Ref<Animator> archer = FirstOperatorAnimator();
  return archer && archer->State() == aimingAnimationName ? archer->Progress() : 0;
}

void UniversalWeaponBow::RotateLauncher() {
  Animator& archer = *FirstOperatorAnimator();
  if (!archer.HasState(aimingAnimationName)) return;  // he is dancing
  archer.Set("AimingSpeed", 0);
  // Goes a fraction of the remaining way: from 0.5 towards 0.75 at a rotationSpeed of 0.1 gives
  // 0.525. The clamp below keeps the time under 1.
  float time = Lerp(GetCurrentAimingAnimationTime(), TargetAnimationTime(), rotationSpeed);
  archer.Play(aimingAnimationName, 0, std::clamp(time, 0.0f, 0.9999999f));
}

bool UniversalWeaponBow::CheckCannonRotation() {
  // Unclamped, an angle of 45 would ask for 1.25, which the pose cannot reach, and the bow would
  // never count as aimed. The tolerance of 0.01 is 0.6 degrees in a range of 60.
  float target = std::clamp(TargetAnimationTime(), animationAngleClamp.x, animationAngleClamp.y);
  return launcherPart && std::fabs(GetCurrentAimingAnimationTime() - target) < 0.01f;
}

void UniversalWeaponBow::PlayPreshootingCharacterAnim() {
  FirstOperatorAnimator()->Play(preShootingCharacterAnimation, 1);
}

// The pose only looks right: the arrow is turned to the exact angle for the moment of the shot.
void UniversalWeaponBow::WeaponShoot() {
  Transform& nock = *projectileSpawnPosition;
  // A mirrored bow has a negative x scale, which flips the turn: 20 becomes -20.
  if (!shootOnlyPlayerStickmans) nock.SetRotation(Quaternion::Turn(cannonRotationAngle * Sign(nock.WorldScale().x)));
  UniversalWeaponCannon::WeaponShoot();
  PlayShotSound();
  if (!shootOnlyPlayerStickmans) nock.SetLocalAngles(projectileSpawnDefaultRot);
}

}  // namespace Logic::Weapon::UniversalWeapon
