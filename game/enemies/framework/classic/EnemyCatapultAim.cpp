/*
 * Draws the aim distance for a spoon, which sets both its sinking and its throw. An accurate enemy
 * draws from the whole allowed range, while a stupid one first narrows it to throws that pass over
 * the player's weapon or fall short of it. Which of the two proved possible is remembered in
 * canShootTop for later draws.
 */
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/TargetBounds.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::Catapult {

void EnemyCatapultBase::GetNextAIAimDistance(int spoonIndex) {
  float min = IsGroundUnit() ? 6 : GameMath::minAimingSwipeDistance, max = GameMath::maxAimingSwipeDistance;
  if (WeaponIsStupid()) {
    // Without a player the spoon keeps the distance it had.
    if (!FirstPlayerCharacter()) return;
    CalculateTargetBounds();
    NarrowToMiss(spoonIndex, min, max);
  }
  // The clamp also takes care of the -1 that stands for out of reach: a range of -1 to 5 is drawn
  // from the least swipe distance up to 5.
  AiAimDistance[spoonIndex] = Random::Shared().Range(std::max(min, GameMath::minAimingSwipeDistance),
                                                     std::min(max, GameMath::maxAimingSwipeDistance));
}

void EnemyCatapultBase::CalculateTargetBounds() {
  if (boundsSetted || !FirstPlayerCharacter()) return;
  boundsSetted = true;
  targetBounds = BoundsWithWeapon(*FirstPlayerCharacter());
}

// Mostly short of the player's weapon, now and then over it.
void EnemyCatapultBase::NarrowToMiss(int spoonIndex, float& min, float& max) {
  Vector2 low = targetBounds.Min(), high = targetBounds.Max(), seat = projectilePositions[spoonIndex]->Position();
  // From above or right of the origin, a weapon off the ground aims past the far upper corner,
  // with a fixed offset that ignores the clearance.
  auto throwOver = [&](float clearance) {
    if (IsGroundUnit())
      CalculateTopBounds(high, {0, clearance + 1}, spoonIndex, min, max);
    else if (seat.y > 0 || seat.x > 0)
      CalculateTopBounds({low.x, high.y}, {-2, 4}, spoonIndex, min, max);
    else
      CalculateTopBounds(high, {0, clearance}, spoonIndex, min, max);
  };
  auto throwShort = [&](float clearance) {
    CalculateBottomBounds({high.x, low.y}, {1, -clearance}, spoonIndex, min, max);
  };
  if (Random::Shared().Value() > 0.75f && canShootTop) {
    throwOver(3);
    // One end out of reach is enough to give up the upper throw, and canShootTop then stays false
    // until a short throw fails too.
    if (min != -1 && max != -1) return;
    canShootTop = false;
    throwShort(2);
  } else {
    throwShort(IsGroundUnit() ? 2 : 1);
    // The short range must be at least 0.5 wide. From 4 to 4.3 is too narrow, so the throw goes
    // over instead, and so it does when both ends are -1.
    if (max - 0.5f >= min) return;
    canShootTop = true;
    throwOver(2);
  }
}

void EnemyCatapultBase::CalculateTopBounds(Vector2 point, Vector2 offset, int spoonIndex, float& min,
                                           float& max) const {
  min = CalculateAimingAngleToHit(point + offset, spoonIndex);
  max = CalculateAimingAngleToHit({point.x + offset.x, 15}, spoonIndex);
}

void EnemyCatapultBase::CalculateBottomBounds(Vector2 point, Vector2 offset, int spoonIndex, float& min,
                                              float& max) const {
  // Here the point is the upper end and the depth of -20 the lower, the reverse of
  // CalculateTopBounds, where the point is the lower end and the height of 15 the upper.
  max = CalculateAimingAngleToHit(point + offset, spoonIndex);
  min = CalculateAimingAngleToHit({point.x + offset.x, -20}, spoonIndex);
}

float EnemyCatapultBase::CalculateAimingAngleToHit(Vector2 point, int spoonIndex) const {
  return GameMath::EnemyAimDistanceToHit(projectilePositions[spoonIndex]->Position(), point);
}

}  // namespace Logic::Weapon::Catapult
