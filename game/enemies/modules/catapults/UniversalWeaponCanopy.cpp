/*
 * Throws projectiles straight from a launcher part, with no swing to wait for. OnFrame loads, then
 * draws an aim distance, then shoots if the weapon is automatic, each on a frame of its own;
 * WeaponShootOutside lets a caller fire without those checks. WeaponShoot turns the aim distance
 * into an impulse, clears the recharged and aimed flags and starts the recharge, whose routine
 * sets the weapon ready again. The aim may be drawn from the full range, set to hit the player's
 * weapon, or chosen to miss it.
 */
#include "game/enemies/modules/catapults/UniversalWeaponCanopy.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/TargetBounds.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCanopy::Reset() {
  UniversalWeaponWithProjectile::Reset();
  spoonAimingStarted = false;
  weaponisRecharged = true;
  // StartWeaponRecharge does nothing while this handle is held, so one left from the last life
  // would block the next recharge.
  StopAndNullify(weaponRechargeRoutine);
}

void UniversalWeaponCanopy::StopWeaponShooting() {
  StopAndNullify(weaponRechargeRoutine);
  UniversalWeaponWithProjectile::StopWeaponShooting();
}

void UniversalWeaponCanopy::OnFrame() {
  if (!MayWork()) return;
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (!std::exchange(spoonAimingStarted, true)) return GetNextSpoonDistance();
  if (isAutoActivate) WeaponShoot();
}

bool UniversalWeaponCanopy::MayWork() {
  if (!baseController || IsWeaponOverSideScreen(launcherPart->object)) return false;
  // More than a question: this check also passes the loss of the launcher on to the whole module.
  if (launcherPart->IsDestroyed()) {
    WeaponDestroyed();
    EscapeUnlessGone();
  }
  if (isDestroyed || baseController->IsGameEnded()) return false;
  if (!isShootingWhenCharacterFrozen && (IsFirstOperatorFrozen() || IsAnyOperatorDancing())) return false;
  if (!IsUnitInView(horizontalExtendRight) || launcherPart->IsFrozen() || !weaponisRecharged) return false;
  return IsBelowTopAndLeftOfEdge(launcherPart->transform);
}

void UniversalWeaponCanopy::LoadProjectileToWeapon() {
  if (!isDestroyed) UniversalWeaponWithProjectile::LoadProjectileToWeapon();
}

void UniversalWeaponCanopy::WeaponShootOutside() {
  if (!loadedProjectile) LoadProjectileToWeapon();
  WeaponShoot();
}

void UniversalWeaponCanopy::WeaponShoot() {
  if (IsLoadedProjectileTakenAway()) LoadProjectileToWeapon();
  // With a count of 3 it reloads and aims anew after the first and second throws, and the break
  // leaves the weapon empty after the third. A load that yields nothing ends the salvo early.
  for (int left = CountProjectilesToShoot; left > 0 && loadedProjectile; left--) {
    if (isStupid || isWeaponSuperAccuracy) GetNextSpoonDistance();
    Vector2 impulse =
        GameMath::GetCatapultShootVector(GameSide::AI, spoonAimDistance, projectileSettings.scaleFactor, 1);
    loadedProjectile->object.SetActive(true);
    loadedProjectile->Shoot(impulse * ShootMultiplier, true);
    baseController->OnProjectileShooted(*this, loadedProjectile, projectileSettings.type);
    loadedProjectile = nullptr;
    if (left == 1) break;
    LoadProjectileToWeapon();
    GetNextSpoonDistance();
  }
  weaponisRecharged = spoonAimingStarted = false;
  StartWeaponRecharge(false);
}

void UniversalWeaponCanopy::StartWeaponRecharge(bool isFast) {
  if (weaponRechargeRoutine) return;
  float seconds = isFast ? 0.05f : StandardRechargeTime();
  // An inactive object gets no routine, yet its unit is still told that a recharge has started.
  if (object.IsActive()) weaponRechargeRoutine = StartRoutine(CatapultRecharge(seconds));
  baseController->OnWeaponRechargeStarted(*this, seconds, isFast);
}

Routine UniversalWeaponCanopy::CatapultRecharge(float rechargeTime) {
  co_await WaitThawed(launcherPart, rechargeTime);
  weaponisRecharged = true;
  // The handle is released before the last wait, so a new recharge can start before the unit hears
  // of this one's end.
  weaponRechargeRoutine = {};
  co_await Seconds(Time::frame + 0.01f);
  baseController->OnWeaponRecharged(*this);
}

void UniversalWeaponCanopy::GetNextSpoonDistance() {
  Distances range{GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance};
  if (overrideAngle) range = {static_cast<float>(minOverrideAngle), static_cast<float>(maxOverrideAngle)};
  // Without a player the previous aim distance stays in force. If both flags are set, isStupid
  // wins.
  if ((isStupid || isWeaponSuperAccuracy) && !MeasureTarget()) return;
  if (isStupid)
    range = AimToMiss();
  else if (isWeaponSuperAccuracy)
    range.min = range.max = CalculateAimingAngleToHit(targetBounds.center.x, targetBounds.center.y);
  spoonAimDistance = Random::Shared().Range(std::max(range.min, GameMath::minAimingSwipeDistance),
                                            std::min(range.max, GameMath::maxAimingSwipeDistance));
}

bool UniversalWeaponCanopy::MeasureTarget() {
  const auto& players = InfoGameplayController::instance->playerCharacters;
  if (players.empty() || !players.front()) return false;
  // The player is looked for first, so a missing one does not use up the single measurement. Later
  // calls reuse the box, even if the player's weapon has moved.
  if (std::exchange(boundsSetted, true)) return true;
  targetBounds = BoundsWithWeapon(*players.front());
  return true;
}

// Mostly short of the player's weapon, now and then over it.
UniversalWeaponCanopy::Distances UniversalWeaponCanopy::AimToMiss() {
  Vector2 low = targetBounds.Min(), high = targetBounds.Max(), seat = projectileSpawnPosition->Position();
  auto over = [&](float clearance) {
    return seat.y > 0 || seat.x > 0 ? CalculateTopBounds(low.x - 2, high.y + 4)
                                    : CalculateTopBounds(high.x, high.y + clearance);
  };
  // About one draw in four tries to go over the target. If either end of that range has no
  // solution, such throws are switched off until a low range proves too narrow.
  if (Random::Shared().Value() > 0.75f && canShootTop) {
    if (Distances top = over(3); top.min != -1 && top.max != -1) return top;
    Dev::Logger::LogError("Top wrong", object);
    canShootTop = false;
    return CalculateBottomBounds(high.x + 1, low.y - 2);
  }
  // A range must be at least 0.5 wide: 3 to 3.5 passes, 3 to 3.4 does not.
  if (Distances bottom = CalculateBottomBounds(high.x + 1, low.y - 1); bottom.min <= bottom.max - 0.5f) return bottom;
  canShootTop = true;
  return over(2);
}

UniversalWeaponCanopy::Distances UniversalWeaponCanopy::CalculateTopBounds(float x, float y) const {
  // Both ends aim at the same x, the lower at height y and the upper at height 15, which presumes
  // that a longer aim passes higher there.
  return {CalculateAimingAngleToHit(x, y), CalculateAimingAngleToHit(x, 15)};
}

UniversalWeaponCanopy::Distances UniversalWeaponCanopy::CalculateBottomBounds(float x, float y) const {
  return {CalculateAimingAngleToHit(x, -20), CalculateAimingAngleToHit(x, y)};
}

float UniversalWeaponCanopy::CalculateAimingAngleToHit(float x, float y) const {
  return GameMath::EnemyAimDistanceToHit(projectileSpawnPosition->Position(), {x, y});
}

}  // namespace Logic::Weapon::UniversalWeapon
