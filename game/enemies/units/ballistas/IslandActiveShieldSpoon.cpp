/*
 * Works the catapult's spoon as a cycle spread over frames: load, aim, sink, throw, recharge.
 * SpoonWorkTick picks the step from shared state: no spoonProjectile means load, noAim means aim,
 * and otherwise the spring stays off until the spoon has sunk far enough to throw. RechargeWeapon
 * then clears the aim and sets spoonRecharged, which starts the next round. The aim is the tower,
 * or for a stupid weapon a random distance that NarrowToMiss bounds.
 */
#include "game/enemies/units/ballistas/IslandActiveShield.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/TargetBounds.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Ballista {

void IslandActiveShield::SpoonWorkTick() {
  if (!spoonCharacter->IsKilled() && spoonCharacter->IsPlayingForcedAnim()) return;
  // OnCharacterUnFrozen can set the flag again, so a destroyed spoon clears it at each tick.
  if (weaponSpoon->IsDestroyed()) canSpoonShoot = false;
  if (!spoonRecharged || !canSpoonShoot || weaponSpoon->IsFrozen()) return;
  if (!spoonProjectile) return LoadSpoon();
  if (spoonAimDistance == noAim) {
    GetSpoonAimDistance();
    // The spoon starts to sink on a later tick, when the aim is known.
    return SetSpoonRotation();
  }
  DisableSpoonSpring();
  if (HasSpoonSunk()) SpoonShoot();
}

void IslandActiveShield::LoadSpoon() {
  spoonProjectile = LevelProjectileControl()->GetProjectileFromAIPool();
  // The field stays empty, so the next tick tries again.
  if (!spoonProjectile) return GameMessages::SendMessage("Cannot load projectile IslandActiveShield", false, true);
  SoundsManager::PlaySound("CatapultAiming");
  spoonProjectile->SpawnProjectileAtCatapult(GameSide(), spoonProjectilePosition, spoonProjectileScaleFactor);
}

void IslandActiveShield::SetSpoonRotation() {
  float rest = spoonDefaultRotation;
  float angle =
      rest - GameMath::AimDistanceToSpoonAngle(spoonAimDistance, rest + maxSpoonRotate, rest + minSpoonRotate, true);
  // Brings the angle into the form that HasSpoonSunk compares: with a rest of 350 and a conversion
  // of 60, 290 becomes -70.
  angleToRotateSpoon = angle > 180 ? angle - 360 : angle;
}

void IslandActiveShield::DisableSpoonSpring() {
  spoonSpring->SetEnabled(false);
  spoonCharacter->SetCharacterAnimationTime(spoonAimDistance);
}

void IslandActiveShield::EnableSpoonSpring() {
  spoonSpring->SetEnabled(true);
  spoonCharacter->SetCharacterAnimationTime(0);
}

bool IslandActiveShield::HasSpoonSunk() const {
  Ref<Body> base = includeBaseAngle ? spoonSpring->ConnectedBody() : nullptr;
  float baseAngle = base ? DeltaAngle(0, base->transform.LocalAngle()) : 0;
  // One degree of slack: for a target of -30 the spoon has sunk below -29, or below -24 when its
  // base stands at 5.
  return DeltaAngle(0, weaponSpoon->transform.LocalAngle()) < baseAngle + angleToRotateSpoon + 1;
}

void IslandActiveShield::SpoonShoot() {
  // The aim is taken afresh, so the throw may differ from the distance that the spoon sank to.
  GetSpoonAimDistance();
  // Empties the field before the throw, so the next round loads a new projectile.
  std::exchange(spoonProjectile, nullptr)
      ->Shoot(GameMath::GetCatapultShootVector(GameSide(), spoonAimDistance, spoonProjectileScaleFactor, 1), true);
  EnableSpoonSpring();
  SoundsManager::PlaySound("CatapultLaunch");
  spoonRecharged = false;
  GetNextSpoonRechargeTime();
}

void IslandActiveShield::GetNextSpoonRechargeTime() {
  float seconds = ScaledRechargeTime(Random::Shared().Range(minSpoonRechargeTime, maxSpoonRechargeTime));
  // On an inactive object no recharge starts, and spoonRecharged stays false until the next spawn.
  if (object.IsActive()) StartRoutine(RechargeWeapon(seconds));
}

Routine IslandActiveShield::RechargeWeapon(float rechargeTime) {
  co_await Seconds(rechargeTime);
  spoonAimDistance = noAim;
  spoonRecharged = true;
}

void IslandActiveShield::GetSpoonAimDistance() {
  if (!WeaponIsStupid()) {
    Ref<Transform> tower = InfoGameplayController::instance->towerPosition;  // the tank's road has none
    spoonAimDistance =
        GameMath::DrawThrow(GameMath::minAimingSwipeDistance + 4.5f, spoonProjectilePosition->Position(),
                            tower ? tower->Position() : Vector3{}, GameMath::enemyGroundCatapult_ShootVector);
    return;
  }
  // The aim keeps its value; if that is noAim, the next tick asks again.
  if (!FirstPlayerCharacter()) return;
  // Measured once and kept for the throws that follow.
  if (!std::exchange(spoonBoundsSetted, true)) spoonTargetBounds = BoundsWithWeapon(*FirstPlayerCharacter());
  float min = 0, max = 0;
  NarrowToMiss(min, max);
  spoonAimDistance = Random::Shared().Range(std::max(min, GameMath::minAimingSwipeDistance),
                                            std::min(max, GameMath::maxAimingSwipeDistance));
}

// Mostly short of the player's weapon, now and then over it.
void IslandActiveShield::NarrowToMiss(float& min, float& max) {
  Vector2 low = spoonTargetBounds.Min(), high = spoonTargetBounds.Max(), seat = spoonProjectilePosition->Position();
  auto above = [&](float clearance) {
    return seat.y > 0 || seat.x > 0 ? Vector2(low.x - 2, high.y + 4) : Vector2(high.x, high.y + clearance);
  };
  // About a quarter of the throws try the high way first, unless it has failed; the flag comes
  // back when the low way proves too narrow.
  if (Random::Shared().Value() > 0.75f && spoonCanShootTop) {
    CalculateTopBounds(above(3), min, max);
    // -1 marks a point out of reach, and both ends must be within it.
    if (min != -1 && max != -1) return;
    spoonCanShootTop = false;
    CalculateBottomBounds({high.x + 1, low.y - 2}, min, max);
  } else {
    CalculateBottomBounds({high.x + 1, low.y - 1}, min, max);
    // The low range must be at least 0.5 wide: from 10 to 10.4 is too narrow, and the throw goes
    // over instead.
    if (min <= max - 0.5f) return;
    spoonCanShootTop = true;
    CalculateTopBounds(above(2), min, max);
  }
}

void IslandActiveShield::CalculateTopBounds(Vector2 point, float& min, float& max) const {
  min = CalculateAimingAngleToHit(point);
  max = CalculateAimingAngleToHit({point.x, 15});
}

void IslandActiveShield::CalculateBottomBounds(Vector2 point, float& min, float& max) const {
  // The given point sets the far end, and one at a height of -20 below it the near end.
  max = CalculateAimingAngleToHit(point);
  min = CalculateAimingAngleToHit({point.x, -20});
}

float IslandActiveShield::CalculateAimingAngleToHit(Vector2 point) const {
  return GameMath::EnemyAimDistanceToHit(spoonProjectilePosition->Position(), point);
}

}  // namespace Logic::Weapon::Ballista
