/*
 * Chooses the angle for the launcher's next shot. A shoot power is drawn, the ends of a zone at
 * the player's weapon are turned into launcher angles for that power, and a random angle is taken
 * from between them. Whether the zone lies on the weapon or beside it depends on WeaponIsStupid.
 * The target's bounds are worked out once and kept for later aims.
 */
#include "game/enemies/framework/classic/EnemyBallistaBase.h"

#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/TargetBounds.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Physics.h"

namespace Logic::Weapon::Ballista {

void EnemyBallistaBase::GetLauncherRotations(float& min, float& max) const {
  min = minLauncherRotate;
  max = maxLauncherRotate;
}

void EnemyBallistaBase::GetProjectileData(float& mass, float& scale) {
  mass = 10;
  scale = 3.5f;
}

void EnemyBallistaBase::GetNextAIAimDistance(bool needInvert) {
  // The power comes first because CalculateAngleToHit solves the arc for the current ShootPower.
  GetNextShootPower();
  RecalculateAimingAngles(0, 0, false);
  DrawAngleFromWindow(needInvert);
}

void EnemyBallistaBase::GetNextShootPower() {
  ShootPower = Random::Shared().Range(-300.0f, -250.0f) * shootForceMultiplier;
}

void EnemyBallistaBase::DrawAngleFromWindow(bool needInvert) {
  // The window is narrowed by 0.1 at both ends. The difference is then brought to the signed form
  // of the limits: a rest of 350 less a draw of 20 is 330, which becomes -30.
  float angle = launcherDefaultRotation - Random::Shared().Range(minAimBound + 0.1f, maxAimBound - 0.1f);
  if (angle > 180) angle -= 360;
  AngleToRotate = std::min(std::max(needInvert ? -angle : angle, minLauncherRotate), maxLauncherRotate);
}

// A zone that the launcher can't reach, or only through a slit, is given up for the other one, also in later aims.
void EnemyBallistaBase::RecalculateAimingAngles(float /*bottomOffset*/, float /*topOffset*/, bool /*needInvert*/) {
  constexpr float narrowestWindow = 3;
  CalculateTargetBounds();
  angleSelected = false;
  float low = 0, high = 0;
  for (int tries = 0; tries < 50 && !angleSelected; tries++) {
    bool top = canShootTop && Random::Shared().Value() > 0.75f;
    float first = low, second = high;
    if (auto zone = AimZone(top)) {
      first = CalculateAngleToHit(zone->first, true);
      second = CalculateAngleToHit(zone->second, false);
    }
    // The sign turns, so the steeper arc becomes the lower bound. Arcs of 20 and 45 with a
    // correction of 5 give -50 to -25; limits of -40 and 10 cut that to -40 to -25, which is 15
    // wide and accepted.
    low = -(std::max(first, second) + accurateAngleCorrection);
    high = -(std::min(first, second) + accurateAngleCorrection);
    if (low <= maxLauncherRotate && high >= minLauncherRotate) {
      low = std::max(low, minLauncherRotate);
      high = std::min(high, maxLauncherRotate);
      angleSelected = std::fabs(low - high) >= narrowestWindow;
    }
    if (angleSelected) break;
    canShootTop = !top;
    canShootBottom = top;
  }
  // Mirroring swaps the ends as well as the signs, so that the minimum stays the smaller: -50 to
  // -25 becomes 25 to 50.
  minAimBound = invertAccurateAngles ? -high : low;
  maxAimBound = invertAccurateAngles ? -low : high;
}

std::optional<std::pair<Vector2, Vector2>> EnemyBallistaBase::AimZone(bool top) const {
  if (!WeaponIsStupid()) return std::pair(minNSPoint, maxNSPoint);
  Vector2 seat = projectilePosition->Position();
  // A seat left of the origin and more than 1 above the target's center takes the upper zone even
  // when canShootTop is false.
  if (top || (cutTopLeftAimingZone && seat.x < 0 && seat.y > targetBounds.center.y + 1))
    return std::pair(maxSPoint, maxNSPoint);
  if (canShootBottom) return std::pair(minNSPoint, minSPoint);
  return {};
}

void EnemyBallistaBase::CalculateTargetBounds() {
  Ref<Character::CharacterBase> player = FirstPlayerCharacter();
  // Without a player or its weapon the flag stays unset, so the next aim tries again.
  if (boundsSetted || !player || !player->ParentWeapon()) return;
  boundsSetted = true;
  targetBounds = BoundsWithWeapon(*player);
  minNSPoint = {player->transform.Position().x, -20};
  maxNSPoint = {player->transform.Position().x, 20};
  minSPoint = targetBounds.center + Vector3(2, -6.5f);
  maxSPoint = targetBounds.center + Vector3(0, 6);
}

float EnemyBallistaBase::CalculateAngleToHit(Vector2 target, bool minAngle) {
  float mass = 0, gravityScale = 0;
  GetProjectileData(mass, gravityScale);
  float speed = ShootPower / mass, square = speed * speed, gravity = Physics::gravity.Length() * gravityScale;
  Vector2 way = target - Vector2(projectilePosition->Position());
  float root = std::sqrt(square * square - gravity * (gravity * way.x * way.x + 2 * way.y * square));
  // Solves the throw for its launch angle; the square hides the power's sign. If gravity came to
  // 35, a speed of 30 and a target 10 away at equal height would give about 11 degrees with the
  // minus root and 79 with the plus root.
  float angle = std::atan((getMaxArcAngle ? square + root : square - root) / (gravity * std::fabs(way.x)));
  // A target out of reach makes the root that of a negative number, and the NaN carries through to
  // here.
  if (std::isnan(angle)) return minAngle ? minLauncherRotate : maxLauncherRotate;
  return angle * RadiansToDegrees;
}

}  // namespace Logic::Weapon::Ballista
