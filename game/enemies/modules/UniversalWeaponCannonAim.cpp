/*
 * Aims a cannon and turns its barrel, either to a drawn angle or towards a given place.
 * RecalculateAngles sets minBound and maxBound, DrawAim draws an angle and a force, and
 * TurnLauncherBy with CheckCannonRotation bring the barrel round in steps. cannonRotationAngle is
 * relative to the launcher's parent. Unmirrored, the force is negative, so the barrel's angle
 * points away from the flight. Shots at a given place go through Shoot instead, whose tween can
 * turn the barrel before it fires.
 */
#include "game/enemies/modules/UniversalWeaponCannon.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/operators/IHasAimingAnimation.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/level/LevelView.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCannon::SetSuperAccuracy() {
  // Exact aim goes with a recalculation before the shot, so the flag for constant recalculation is
  // cleared with it.
  isSuperAccuracy = isRecalculateAnglesBeforeShoot = true;
  isRecalculateAngleAlweys = false;
}

Ref<HingeJoint> UniversalWeaponCannon::LauncherJoint() const { return launcher->Get<HingeJoint>(); }
Vector2 UniversalWeaponCannon::GetLauncherPosition() { return launcher->transform.Position(); }
float UniversalWeaponCannon::LauncherParentAngle() const {
  // What the parent adds: 50 in the world and 20 locally leave 30. Added to a local aim, it gives
  // the world angle.
  return LauncherRoot()->Angle() - LauncherRoot()->LocalAngle();
}

void UniversalWeaponCannon::RecalculateAnglesIf(bool wanted) {
  // isFirstShoot, set by StartWeaponShooting, forces one calculation even where none is wanted, so
  // the first aim does not rest on old bounds.
  if (!wanted && !isFirstShoot) return;
  RecalculateAngles();
  isFirstShoot = false;
}

void UniversalWeaponCannon::RecalculateAngles() {
  if (!Enabled()) return;
  if (AimsExactly()) return RecalculateSuperAccuracyAngles();
  if (!shootWithoutRotation) FillMinMaxLauncherAngles();
  auto angleTo = [this](float height) {
    // Runs from the aim point to the launcher, against the flight. A launcher at (10, 2) and a
    // point at (0, 2) give (10, 0), thus angle 0, and the negative force sends the ball left.
    Vector2 back = GetLauncherPosition() - AimPoint(height);
    return baseController->IsMirrored() ? Vector2{-back.x, back.y}.Angle()
                                        : DeltaAngle(LauncherParentAngle(), back.Angle());
  };
  SetBounds(angleTo(bottomViewportOffset), angleTo(topViewportOffset));
}

// A little inside the player's edge of the view, whichever way round the camera looks.
Vector2 UniversalWeaponCannon::AimPoint(float viewportHeight) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // A view from -10 to 10 gives x = -8. The height is not clamped: offsets below 0 or above 1 aim
  // beneath or over the view.
  return {Lerp(view.HorizontalExtendLeft(), view.HorizontalExtendRight(), 0.1f),
          LerpUnclamped(view.VerticalExtendBottom(), view.VerticalExtendTop(), viewportHeight)};
}

void UniversalWeaponCannon::SetBounds(float angle, float otherAngle) {
  auto allowed = [this](float wanted) { return std::min(std::max(wanted, minLauncherBound), maxLauncherBound); };
  // The two angles may come in either order. With limits of -20 and 30, the angles 40 and 10 give
  // 10 to 30; two angles beyond the same limit both end on it.
  minBound = allowed(std::min(angle, otherAngle));
  maxBound = allowed(std::max(angle, otherAngle));
}

void UniversalWeaponCannon::FillMinMaxLauncherAngles() {
  if (isNeedOverrideAngle) return;
  Ref<HingeJoint> hinge = LauncherJoint();
  if (hinge) {
    minLauncherBound = hinge->limits.lower - additionalAngle;
    maxLauncherBound = hinge->limits.upper - additionalAngle;
  }
  // The operator is told the bounds before the inversion below, which turns -10 to 40 into -40 to
  // 10. Without a hinge he gets the bounds kept from before.
  if (auto* gunner = dynamic_cast<IHasAimingAnimation*>(FirstOperator().Get()))
    gunner->SetAimingAngles(minLauncherBound, maxLauncherBound);
  // Bounds that were not read anew would swap at every call.
  if (hinge && needInvertAngles && !baseController->IsMirrored())
    maxLauncherBound = -std::exchange(minLauncherBound, -maxLauncherBound);
}

// The lower of the two arcs that reach the target.
void UniversalWeaponCannon::RecalculateSuperAccuracyAngles() {
  // Raised before anything is read: a manual target that a listener sets now still counts in
  // ExactTarget.
  WeaponPrepareShootingEvent()();
  ProjectileRef next = PeekProjectile();
  if (!next || !projectileSpawnPosition) return AimStraightAtPlayer();
  GetCannonShootForce();
  float speed = cannonShootForce / static_cast<float>(next->defaultMass), square = speed * speed;
  float gravity = GravityOn(*next).Length();
  Vector2 way = ExactTarget(0) - projectileSpawnPosition->Position();
  // With speed 20, gravity 10 and a target 20 across at the same height, the root is about 346.4;
  // (400 - 346.4) / 200 is about 0.27, an elevation of 15 degrees.
  float root = std::sqrt(square * square - gravity * (gravity * way.x * way.x + 2 * way.y * square));
  float elevation = std::atan((square - root) / (gravity * std::fabs(way.x))) * RadiansToDegrees;
  // A target out of reach asks for the root of a negative number. The NaN must go here, since
  // std::max and std::min below would hand it on into the bounds.
  if (std::isnan(elevation)) elevation = maxLauncherBound;

  if (!shootWithoutRotation) FillMinMaxLauncherAngles();
  float angle = -elevation * Sign(launcher->transform.WorldScale().x);
  if (isNeedOverrideAngle)
    minBound = maxBound = std::min(std::max(angle, minOverrideAngle), maxOverrideAngle);
  else
    SetBounds(angle, angle);
  // Comes last, because the arc is solved with the unscaled force and the default mass.
  cannonShootForce *= projectileSettings.scaleFactor;
}

// The head of the player's first stickman, or up to so far beside it.
Vector2 UniversalWeaponCannon::ExactTarget(float scatter) const {
  if (hasManualTarget) return manualTargetPosition;
  InfoGameplayController& level = *InfoGameplayController::instance;
  auto* player = level.playerWeaponController
                     ? dynamic_cast<ICharacterInWeapon*>(level.playerWeaponController->weapon.Get())
                     : nullptr;
  // Without a crew to aim at, the left edge of the view at height 0 serves as the target.
  if (!player || player->GetAllCharacters().empty()) return {level.HorizontalExtendLeft(), 0};
  return player->GetAllCharacters().front()->transform.Position() +
         Vector3(Random::Shared().Range(-scatter, scatter), 2.5f);
}

// Without anybody to aim at, the last angle stays.
void UniversalWeaponCannon::AimStraightAtPlayer() {
  if (!shootWithoutRotation) FillMinMaxLauncherAngles();
  const auto& players = InfoGameplayController::instance->playerCharacters;
  if (players.empty() || !players.front()) return;
  Vector2 way = players.front()->transform.Position() + Vector3(0, 1.5f) - launcher->transform.Position();
  // The half turn makes the angle point away from the player: one straight to the left lies at
  // 180, and 360 wraps to 0.
  float angle = DeltaAngle(0, way.Angle() + 180);
  if (!needInvertAngles || baseController->IsMirrored()) angle = -angle;
  SetBounds(angle, angle);
}

void UniversalWeaponCannon::DrawAim() {
  // The order matters: RecalculateStupidAngles tests the angle and force drawn before it and may
  // replace both, so the characters' pose is set last.
  GetCannonAimingDistance();
  GetCannonShootForce();
  RecalculateStupidAngles();
  SetCharacterAnimationTime();
}

void UniversalWeaponCannon::GetCannonAimingDistance() {
  float angle = isNeedOverrideAngle ? Random::Shared().Range(minOverrideAngle, maxOverrideAngle)
                                    : Random::Shared().Range(minBound + 0.1f, maxBound - 0.1f);
  cannonRotationAngle = angle > 180 ? angle - 360 : angle;
}

// With the same force on every screen, all its shots would fall short on a wide one.
void UniversalWeaponCannon::GetCannonShootForce() {
  cannonShootForce = Random::Shared().Range(-625.0f, -525.0f) * shootForceMultiplier * LevelView::Breadth();
  // Capped while still negative: -600 with a most of 450 becomes -450, and an infinite most
  // changes nothing. The mirrored sign has to follow, or this std::max would no longer limit the
  // strength.
  if (loadedProjectile && !AimsExactly() && minBound < maxBound)
    cannonShootForce = std::max(cannonShootForce, -MostForce(*loadedProjectile, maxBound));
  if (baseController->IsMirrored()) cannonShootForce = -cannonShootForce;
}

// High above a near tower, a barrel can't be lowered enough: at full force all its balls would fly over that.
float UniversalWeaponCannon::MostForce(const Projectile::BaseProjectile& ball, float lowestAim) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  const WeaponGeneric* unit = ball.GetAbove<WeaponGeneric>().Get();
  bool isOnIsland = unit && !dynamic_cast<const IGroundWeapon*>(unit) && !dynamic_cast<const IFlyingWeapon*>(unit);
  bool fliesStraight = ball.GetBody()->GravityScale() < GameConsts::defaultProjectileGravityScale;
  // INFINITY stands for no cap.
  if (!isOnIsland || fliesStraight || !level.towerPosition) return INFINITY;
  if (level.playerCharacters.empty() || !level.playerCharacters.front()) return INFINITY;
  return ImpulseDownTo(level.playerCharacters.front()->transform.Position(), ball, -Direction(lowestAim));
}

// One that is to miss looks for a shot beside the player's weapon, but not for ever.
void UniversalWeaponCannon::RecalculateStupidAngles() {
  if (!isStupid || !loadedProjectile) return;
  const Body& body = *loadedProjectile->GetBody();
  // When all 51 tries come near the player, the last draw is kept untested.
  for (int tries = 0; tries < 51; tries++) {
    Vector2 velocity = GetShootingVelocity(GetShootingDirection()) / body.Mass();
    if (!IsTrajectoryPointInPlayerZone(body, GetPredictionProjectilePosition(), velocity, 1500)) return;
    if (isRecalculateAnglesBeforeShoot || isRecalculateAngleAlweys) RecalculateAngles();
    GetCannonAimingDistance();
    GetCannonShootForce();
  }
}

void UniversalWeaponCannon::SetCharacterAnimationTime() {
  // The pose runs from 0 to 1 over the launcher's whole range, not the narrower aim bounds: with
  // -20 to 40, an angle of 10 gives 0.5.
  float range = maxLauncherBound - minLauncherBound;
  for (const auto& character : weaponCharacters) {
    if (!character) continue;
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(range == 0 ? 0 : (cannonRotationAngle - minLauncherBound) / range);
  }
}

Vector2 UniversalWeaponCannon::GetShootingDirection() { return Direction(cannonRotationAngle + LauncherParentAngle()); }
Vector2 UniversalWeaponCannon::GetPredictionProjectilePosition() {
  return MuzzleAt(cannonRotationAngle + LauncherParentAngle());
}

Vector2 UniversalWeaponCannon::MuzzleAt(float angle) {
  Vector2 local = projectileSpawnPosition->LocalPosition(), scale = projectileSpawnPosition->WorldScale();
  // Foretells the muzzle without turning the barrel: local x is the length along it, local y is
  // added unturned. At scale 1, (2, 0.5) lies at (2, 0.5) from the launcher for angle 0 and at (0,
  // 2.5) for 90.
  Vector2 reach = Direction(angle) * local.x;
  return GetLauncherPosition() + Vector2{reach.x * scale.y, reach.y * scale.x + local.y};
}

Vector2 UniversalWeaponCannon::GetShootingVelocity(Vector2 trajectoryDirection) {
  // The result is an impulse, which callers divide by the mass for a speed. The last fallback
  // needs a loaded projectile.
  if (trajectoryDirection.SquaredLength() >= 1e-10f) return trajectoryDirection * cannonShootForce;
  if (overrideShootDirection != Vector2{}) return overrideShootDirection * cannonShootForce;
  return loadedProjectile->transform.Right() * cannonShootForce;
}

void UniversalWeaponCannon::TurnLauncherBy(float mostDegrees) {
  Transform& barrel = *LauncherRoot();
  barrel.SetLocalAngle(MoveTowardsAngle(barrel.LocalAngle(), cannonRotationAngle, mostDegrees));
  // Counts the step allowed, not the movement made, so a barrel that is held fast adds up too.
  turnedInVain += mostDegrees;
}

// No aim is half a turn away: whoever has turned by so much is held or shaken by something, and fires as he lies.
bool UniversalWeaponCannon::CheckCannonRotation() {
  if (!launcherPart) return false;
  float rest = std::fabs(DeltaAngle(LauncherRoot()->LocalAngle(), cannonRotationAngle));
  // With steps of 2 degrees, ninety of them without arriving are enough to give up.
  if (rest >= 0.1f && turnedInVain < 180) return false;
  turnedInVain = 0;
  return true;
}

Tween UniversalWeaponCannon::Shoot(Vector2 targetPosition, float shootVelocityMagnitude,
                                   float fallbackProjectileFlyDuration, float targetRotationSpeed, float maxDuration,
                                   float cannonUp, Initializer initializer) {
  ShotTween shot = Shoot(targetPosition, shootVelocityMagnitude, fallbackProjectileFlyDuration, std::move(initializer));
  return RotateCannonAndShootProjectile(shot, targetRotationSpeed, maxDuration, cannonUp);
}

Tween UniversalWeaponCannon::Shoot(Vector2 targetPosition, float projectileFlyDuration, float targetRotationSpeed,
                                   float maxDuration, float cannonUp, Initializer initializer) {
  ShotTween shot = Shoot(targetPosition, projectileFlyDuration, std::move(initializer));
  return RotateCannonAndShootProjectile(shot, targetRotationSpeed, maxDuration, cannonUp);
}

Tween UniversalWeaponCannon::RotateCannonAndShootProjectile(ShotTween baseShootTween, float targetRotationSpeed,
                                                            float maxDuration, float cannonUp) {
  // With nothing to fire, it leaves before weaponisRecharged is cleared.
  if (!baseShootTween) return {};
  weaponisRecharged = false;
  Tween steps = AsScaled(Tween::Sequence().Owner(this), &PauseStack::GetSlowmoInverceScaler);
  if (rotateCannonToShootDirection) {
    // Either way of turning gets the shared target while the sequence is being built, so a
    // velocity it changes there is the one fired later.
    if (RotateCannonToVelocityDirection)
      steps.Append(RotateCannonToVelocityDirection(*baseShootTween.target));
    else if (LauncherJoint())
      steps.Append(TurnHingeTo(*baseShootTween.target, targetRotationSpeed, maxDuration, cannonUp));
  }
  return steps.Append(baseShootTween).Call([this] { StartWeaponRecharge(false); }).Call([this] { EndTurnedShot(); });
}

namespace {

constexpr Vector2 straightUp{0, 1};

// The limits of a barrel as turns from straight up, left ones positive.
std::pair<float, float> FromStraightUp(RangedFloat worldLimits) {
  return {DeltaAngle(0, worldLimits.minValue), DeltaAngle(0, worldLimits.maxValue)};
}

}  // namespace

Tween UniversalWeaponCannon::TurnHingeTo(SequenceTarget& shot, float speed, float maxDuration, float cannonUp) {
  HingeJoint& hinge = *LauncherJoint();
  // The tween sets the angle itself, and motor or limits would pull against it. EndTurnedShot
  // switches the limits on again.
  hinge.useMotor = hinge.useLimits = false;
  float angle = SignedAngle(straightUp, shot.ShootVelocity);
  if (limits.isEnabled) {
    auto [from, to] = FromStraightUp(WorldSpaceLimits());
    // Holds the shot within the limits, whichever of the two is larger: 30 and 60 turn 80 into 60.
    // The speed stays, so such a shot no longer flies the arc to its target.
    angle = Lerp(from, to, InverseLerp(from, to, angle));
    shot.ShootVelocity = straightUp.Rotated(angle) * shot.ShootVelocity.Length();
  }
  // A turn of 90 at speed 45 takes 2, if maxDuration allows. Speed 0 counts as 1 to avoid a
  // division by zero.
  float turn = std::fabs(DeltaAngle(angle - cannonUp, hinge.transform.Angle()));
  return RotateTo(hinge.transform, angle - cannonUp,
                  std::min(turn / (Approximately(speed, 0) ? 1 : speed), maxDuration));
}

// The barrel stays where it has fired.
void UniversalWeaponCannon::EndTurnedShot() {
  if (!PlaysOwnShotSound()) PlayShotSound();
  if (delayShootEffect == 0) PlayShootEffect();
  if (Ref<HingeJoint> hinge = LauncherJoint()) {
    // Equal limits leave the hinge no play.
    hinge->limits = {hinge->Angle(), hinge->Angle()};
    hinge->useLimits = true;
  }
}

RangedFloat UniversalWeaponCannon::WorldSpaceLimits() const {
  Ref<HingeJoint> hinge = LauncherJoint();
  Ref<Transform> carrier = LauncherRoot()->Parent();
  if (hinge && hinge->ConnectedBody()) carrier = hinge->ConnectedBody()->transform;
  float tilt = carrier ? carrier->Angle() : 0;
  // With a carrier tilted by 10, limits of -30 and 30 become 340 and 40. FromStraightUp makes -20
  // and 40 of them, in order again for InverseLerp.
  return {Repeat(limits.value.minValue + tilt, 360), Repeat(limits.value.maxValue + tilt, 360)};
}

float UniversalWeaponCannon::NormalizedLimitedLauncherRotation() const {
  if (!limits.isEnabled) return 0.5f;
  auto [from, to] = FromStraightUp(WorldSpaceLimits());
  // Between limits of -30 and 30 on a level carrier, a barrel at 15 gives 0.75.
  return InverseLerp(from, to, SignedAngle(straightUp, Vector2(LauncherRoot()->Up()).Rotated(cannonUpAdjustment)));
}

}  // namespace Logic::Weapon::UniversalWeapon
