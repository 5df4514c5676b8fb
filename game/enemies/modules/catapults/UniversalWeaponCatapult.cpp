/*
 * Drives a catapult whose spoon is swung by hinge motors while the projectile flies on an impulse
 * worked out beforehand. OnFrame loads, draws an aim distance and starts SpoonShooting, which
 * swings the spoon, releases the projectile through SpoonShoot and begins the recharge. Three
 * things keep the cycle in order: weaponisRecharged, spoonAimingStarted, and the handle
 * throwRoutine, which allows one throw at a time. Each wait for the spoon is paired with waits for
 * it to thaw, because frost can set in at any point of the swing. The motors depend on the way the
 * unit faces and are worked out again on Reset.
 */
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"

#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/TargetBounds.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCatapult::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                               Ref<IUniversalWeaponBase> stageBase) {
  // The base class takes in the stage first, because InitializeMotors reads baseController.
  UniversalWeaponWithProjectile::InitiazileWeapon(controll, stageBase);
  spoonJoint = weaponSpoon->Get<HingeJoint>();
  InitializeMotors();
  // The power of the strongest throw, against which SwingSpoon measures the others.
  maxForce = GameMath::GetShootPower(GameMath::maxAimingSwipeDistance);
}

void UniversalWeaponCatapult::InitializeMotors() {
  // Mirroring reverses both swings: the default speeds of 250 and -1000 become -250 and 1000.
  float side = baseController->IsMirrored() ? -1.0f : 1.0f;
  spoonMotorFallSpoon = {FallMotorSpeed * side, MaxMotorForce};
  spoonMotorRiseSpoon = {RaiseMotorSpeed * side, MaxMotorForce};
  // Keeps pushing the way the spoon rises, with full force but at no more than 100, so -1000
  // becomes -100.
  staticMotor = {std::clamp(spoonMotorRiseSpoon.speed, -100.0f, 100.0f), MaxMotorForce};
}

// From one life to the next its unit may have been turned round, or back.
void UniversalWeaponCatapult::Reset() {
  // Reset may come before InitiazileWeapon, hence this test and the one on spoonJoint below.
  if (baseController) InitializeMotors();
  UniversalWeaponWithProjectile::Reset();
  spoonAimingStarted = false;
  // A handle left over from the last life would keep OnFrame from starting another throw.
  StopAndNullify(throwRoutine);
  StopAndNullify(weaponRechargeRoutine);
  weaponisRecharged = true;
  if (spoonJoint) MotorWith(*spoonJoint, IsFallDefaultState ? spoonMotorFallSpoon : spoonMotorRiseSpoon);
}

void UniversalWeaponCatapult::StopWeaponShooting() {
  StopAndNullify(weaponRechargeRoutine);
  UniversalWeaponWithProjectile::StopWeaponShooting();
}

void UniversalWeaponCatapult::OnFrame() {
  if (!MayWork()) return;
  // Placed ahead of the recharge test so that the spoon is also calmed while the weapon recharges.
  DampSpoonAtLimit();
  if (!weaponisRecharged || weaponSpoon->transform.Position().y >= InfoGameplayController::instance->VerticalExtend())
    return;
  if (!IsUnitInView(horizontalExtendRight)) return;
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (!std::exchange(spoonAimingStarted, true)) {
    GetNextSpoonDistance();
    SetCharacterAnimation();
  } else if (!throwRoutine) {
    throwRoutine = StartRoutine(SpoonShooting());
  }
}

bool UniversalWeaponCatapult::MayWork() {
  if (!baseController || TutorialSystemManager::IsEnemyShootingDisabled() || IsUnitInBubble()) return false;
  if (CheckLauncherDestroyed() || IsWeaponOverSideScreen(weaponSpoon->object)) return false;
  if (isDestroyed || baseController->IsGameEnded() || IsLeftBehindByTank(weaponSpoon->object)) return false;
  if ((IsAllCharacterDeath() && !shootAfterCharactersDeath) || weaponSpoon->IsFrozen()) return false;
  // This setting lets frozen and dancing operators alike be ignored, but not a frozen spoon, which
  // was ruled out above.
  if (isShootingWhenCharacterFrozen) return true;
  return !IsFirstOperatorFrozen() && (isShootingWhenCharacterDancing || !IsAnyOperatorDancing());
}

bool UniversalWeaponCatapult::CheckLauncherDestroyed() {
  if (!weaponSpoon->IsDestroyed()) return false;
  // WeaponDestroyed is called only while the module does not yet count as destroyed, whereas the
  // escape is asked for on each call.
  if (!isDestroyed) WeaponDestroyed();
  EscapeUnlessGone();
  return true;
}

void UniversalWeaponCatapult::DampSpoonAtLimit() {
  if (spoonJoint->AtLimit() == LimitState::Free) return;
  // At a stop, a spin of 8 is cut to 0.5 and a velocity of -3 to -0.5, while smaller values pass
  // unchanged. This takes away the speed with which the spoon would rebound.
  auto damped = [](float speed) { return std::clamp(speed, -0.5f, 0.5f); };
  Body& spoon = *weaponSpoon->GetRigidbody();
  spoon.SetSpin(damped(spoon.Spin()));
  spoon.SetVelocity({damped(spoon.Velocity().x), damped(spoon.Velocity().y)});
}

void UniversalWeaponCatapult::StartWeaponRecharge(bool isFast) {
  if (weaponRechargeRoutine) return;
  // One recharge at a time: SpoonShooting and a derived class may both ask, and the later request
  // is dropped without a second notice to the unit.
  float seconds = StandardRechargeTime();
  if (object.IsActive()) weaponRechargeRoutine = StartRoutine(CatapultRecharge(seconds));
  baseController->OnWeaponRechargeStarted(*this, seconds, isFast);
}

Routine UniversalWeaponCatapult::CatapultRecharge(float rechargeTime) {
  co_await UntilSpoonThaws();
  co_await Seconds(rechargeTime);
  // Frost that sets in during the timed wait does not stop the count, but it does hold back the
  // end of the recharge.
  co_await UntilSpoonThaws();
  // Stricter than OnFrame, which allows a margin of horizontalExtendRight.
  co_await Until([this] { return IsUnitInView(0); });
  // With DisableAutoShoot the flag stays false and OnFrame goes no further, though the unit is
  // still told that the recharge is over.
  if (!DisableAutoShoot) weaponisRecharged = true;
  // Released before the notice, so that a handler may start another recharge.
  weaponRechargeRoutine = {};
  baseController->OnWeaponRecharged(*this);
}

Routine UniversalWeaponCatapult::UntilSpoonThaws() {
  co_await While([this] { return weaponSpoon->IsFrozen(); });
}

void UniversalWeaponCatapult::LoadProjectileToWeapon() {
  if (isDestroyed) return;
  UniversalWeaponWithProjectile::LoadProjectileToWeapon();
  if (loadedProjectile) loadedProjectile->IsPlayTrailEffect = isPlayTrailEffect;
}

void UniversalWeaponCatapult::GetNextSpoonDistance() {
  // The first pair of brackets fetches the event, the second raises it. This happens before each
  // aim, so also between the throws of a salvo.
  WeaponPrepareShootingEvent()();
  minSpoonDistance = overrideAngle ? static_cast<float>(minOverrideAngle) : GameMath::minAimingSwipeDistance;
  maxSpoonDistance = overrideAngle ? static_cast<float>(maxOverrideAngle) : GameMath::maxAimingSwipeDistance;
  // Without a player the last aim distance stays, even when a manual target is set.
  if ((isStupid || isWeaponSuperAccuracy) && !MeasureTarget()) return;
  if (isStupid) {
    AimToMiss();
  } else if (isWeaponSuperAccuracy) {
    // The aim distance to hit is found without this factor, so any other value would spoil the
    // hit. The field itself is overwritten and stays at 1.
    ShootMultiplier = 1;
    Vector2 target = hasManualTarget ? manualTargetPosition : Vector2(targetBounds.center);
    minSpoonDistance = maxSpoonDistance = CalculateAimingAngleToHit(target.x, target.y);
  }
  // A lower end of -1, meaning that no throw lands there, is lifted to the minimum: with limits of
  // 1 and 12, a range of -1 to 4 becomes 1 to 4.
  minSpoonDistance = std::max(minSpoonDistance, GameMath::minAimingSwipeDistance);
  maxSpoonDistance = std::min(maxSpoonDistance, GameMath::maxAimingSwipeDistance);
  spoonAimDistance = Random::Shared().Range(minSpoonDistance, maxSpoonDistance);
}

bool UniversalWeaponCatapult::MeasureTarget() {
  const auto& players = InfoGameplayController::instance->playerCharacters;
  if (players.empty() || !players.front()) return false;
  // An accurate weapon measures anew for each aim and so follows a moving target; the others keep
  // their first measurement.
  if (std::exchange(boundsSetted, true) && !isWeaponSuperAccuracy) return true;
  targetBounds = players.front()->ParentWeapon() ? BoundsWithWeapon(*players.front()) : BoundingBox();
  return true;
}

// Mostly short of the player's weapon, now and then over it.
void UniversalWeaponCatapult::AimToMiss() {
  Vector2 low = targetBounds.Min(), high = targetBounds.Max(), seat = projectileSpawnPosition->Position();
  Vector2 nearCorner = baseController->IsMirrored() ? low : high;
  float farX = baseController->IsMirrored() ? high.x : low.x;
  auto throwOver = [&](float clearance) {
    if (seat.y > 0 || seat.x > 0)
      CalculateTopBounds(farX - 2, high.y + 4);
    else
      CalculateTopBounds(nearCorner.x, nearCorner.y + clearance);
  };
  // About one draw in four goes over the target, as long as canShootTop allows it. The ranges are
  // written straight into minSpoonDistance and maxSpoonDistance, which the tests below then read.
  if (Random::Shared().Value() > 0.75f && canShootTop) {
    throwOver(3);
    if (minSpoonDistance != -1 && maxSpoonDistance != -1) return;
    canShootTop = false;
    CalculateBottomBounds(nearCorner.x + 1, low.y - 2);
  } else {
    CalculateBottomBounds(nearCorner.x + 1, low.y - 1);
    // A low range of 3 to 3.5 is wide enough, 3 to 3.4 is not. Two ends of -1 fail as well, and
    // the throw goes over instead.
    if (minSpoonDistance <= maxSpoonDistance - 0.5f) return;
    canShootTop = true;
    throwOver(2);
  }
}

void UniversalWeaponCatapult::CalculateTopBounds(float x, float y) {
  minSpoonDistance = CalculateAimingAngleToHit(x, y);
  maxSpoonDistance = CalculateAimingAngleToHit(x, 15);
}

void UniversalWeaponCatapult::CalculateBottomBounds(float x, float y) {
  maxSpoonDistance = CalculateAimingAngleToHit(x, y);
  minSpoonDistance = CalculateAimingAngleToHit(x, -20);
}

float UniversalWeaponCatapult::CalculateAimingAngleToHit(float x, float y) const {
  return GameMath::EnemyAimDistanceToHit(projectileSpawnPosition->Position(), {x, y});
}

void UniversalWeaponCatapult::SetCharacterAnimation() {
  Ref<Character::CharacterBase> first = FirstOperator();
  if (!first) return;
  if (auto* puller = dynamic_cast<Character::Simple_catapult_character*>(first.Get())) puller->ResetAnimationTime();
  first->WeaponLoaded();
  first->SetCharacterAnimationTime(GameMath::AimDistanceToSpoonAngle(spoonAimDistance, 12, 1, true));
}

Vector2 UniversalWeaponCatapult::ThrowImpulse() const {
  Vector2 impulse =
      GameMath::GetCatapultShootVector(GameSide::AI, spoonAimDistance, projectileSettings.scaleFactor, 1) *
      ShootMultiplier;
  // Only the sideways part is turned round: (-6, 8) becomes (6, 8).
  return {baseController->IsMirrored() ? -impulse.x : impulse.x, impulse.y};
}

Routine UniversalWeaponCatapult::SpoonShooting() {
  // Fixed before the swing, so nothing that happens to the aim or the unit while the spoon moves
  // alters this throw.
  Vector2 impulse = ThrowImpulse();
  co_await SwingSpoon();
  if (!soundNameSpoonAiming.empty()) SoundsManager::PlaySound(soundNameSpoonAiming);
  SpoonShoot(impulse);
  if (DelayBeforeStartRecharging > 0) co_await Seconds(DelayBeforeStartRecharging);
  co_await Seconds(RechargingTime);
  if (!soundNameSpoonRecharging.empty()) SoundsManager::PlaySound(soundNameSpoonRecharging);
  // Releasing the handle here cannot start a second throw, because SpoonShoot has already cleared
  // weaponisRecharged.
  throwRoutine = {};
  spoonAimingStarted = false;
  StartWeaponRecharge(false);
  if (IsFallDefaultState) MotorWith(*spoonJoint, spoonMotorFallSpoon);
}

// The weaker the throw, the shorter the backswing.
Routine UniversalWeaponCatapult::SwingSpoon() {
  // With the default angles of 20 and 63 the full way is 43. A throw of half the greatest power
  // gives a stroke of 21.5, so the spoon turns at 41.5; the strongest gives 0 and goes all the way
  // back to 20.
  float stroke =
      std::fabs(AngleToShoot - AngleToStartRiseSpoon) * (1 - GameMath::GetShootPower(spoonAimDistance) / maxForce);
  float risePoint = AngleToStartRiseSpoon + (IsInvertSides ? -stroke : stroke);
  MotorWith(*spoonJoint, spoonMotorFallSpoon);
  co_await UntilSpoonThaws();
  co_await Until([this, risePoint] { return CheckSpoonRotation(risePoint, SpoonMode::Fall); });
  co_await UntilSpoonThaws();
  // Takes away the speed of the backswing, which the rising motor would otherwise have to overcome
  // first.
  weaponSpoon->GetRigidbody()->Stop();
  MotorWith(*spoonJoint, spoonMotorRiseSpoon);
  co_await Until([this] { return CheckSpoonRotation(AngleToShoot, SpoonMode::Rise); });
  co_await UntilSpoonThaws();
  weaponSpoon->GetRigidbody()->Stop();
  MotorWith(*spoonJoint, staticMotor);
}

// On a unit that leans, as without a wheel, the spoon may meet its stop before that angle.
bool UniversalWeaponCatapult::CheckSpoonRotation(float angle, SpoonMode mode) const {
  if (!weaponSpoon) return false;
  const JointMotor& motor = mode == SpoonMode::Fall ? spoonMotorFallSpoon : spoonMotorRiseSpoon;
  // The sign of the motor tells which stop lies ahead: by default 250 drives towards the upper
  // limit and -1000 towards the lower. Mirroring changes both signs, and the test follows.
  if (spoonJoint->AtLimit() == (motor.speed > 0 ? LimitState::Upper : LimitState::Lower)) return true;
  float next = Helper::GetNextAngle(*weaponSpoon->GetRigidbody());
  // On a normal spoon the backswing ends below the angle, at 19 for a mark of 20, and the throw
  // above it, at 64 for 63. IsInvertSides swaps the two comparisons.
  return (mode == SpoonMode::Fall) != IsInvertSides ? next < angle : next > angle;
}

void UniversalWeaponCatapult::SpoonShoot(Vector2 force) {
  // A projectile that was carried off is not replaced: nothing is thrown, but the weapon still
  // goes through its recharge.
  if (IsLoadedProjectileTakenAway()) loadedProjectile = nullptr;
  for (int left = CountProjectilesToShoot; left > 0 && loadedProjectile; left--) {
    ProjectileRef thrown = loadedProjectile;
    ShootDefaultOrToManualTarget(force);
    baseController->OnProjectileShooted(*this, thrown, projectileSettings.type);
    TellOperatorsOfShot();
    loadedProjectile = nullptr;
    // Leaves the weapon empty after the last throw, so that OnFrame loads the next projectile once
    // recharged.
    if (left == 1) break;
    LoadProjectileToWeapon();
    GetNextSpoonDistance();
  }
  weaponisRecharged = false;
}

void UniversalWeaponCatapult::ShootDefaultOrToManualTarget(Vector2 defaultForce) {
  // A manual target has its own flight worked out from speed and duration, and the force from the
  // spoon's aim is ignored.
  if (ShootsAtManualTarget()) {
    Shoot(manualTargetPosition, wantedProjectileSpeed, fallbackFlyDuration, {});
    return;
  }
  loadedProjectile->object.SetActive(true);
  loadedProjectile->Shoot(defaultForce, true);
}

}  // namespace Logic::Weapon::UniversalWeapon
