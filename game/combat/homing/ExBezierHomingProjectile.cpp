/*
 * Carries an object along a quadratic Bezier curve from where it stands to a target. Fly fixes the
 * start, the duration and the middle point; each physics step then follows the target with the end
 * point and raises ArrivedDestinationPoint at the end.
 */
#include "game/combat/homing/ExBezierHomingProjectile.h"

#include "runtime/physics/Body.h"

namespace Logic::Projectile::Extensions {

void ExBezierHomingProjectile::Fly() {
  if (std::exchange(isFlyng, true)) return;

  Get<Body>()->SetKind(BodyKind::Dynamic);
  flyingElapcedTime = 0;

  startPosition = transform.Position();
  // Without a target it flies to itself: the way is zero, so the first step arrives.
  targetProveder = TargetProvider ? TargetProvider : Ref(transform);
  lastTargetPosition = targetProveder->Position();
  Vector2 way = lastTargetPosition - startPosition;
  // The duration stays as drawn here: 100 units at speed 40 take 2.5 seconds, even if the target
  // moves off.
  flyDuration = way.Length() / settings.FlyingSpeed().Random();
  // For a way of (100, 0) and a shift of 16 the middle point lies at (50, 16) from the start, and
  // the curve rises to 8.
  supportFlyPoint = startPosition + way / 2 + DrawShift(way);
}

Vector2 ExBezierHomingProjectile::DrawShift(Vector2 way) const {
  float shift = settings.supportFlyPointShift.Random();
  if (settings.randomizeShiftSign && Random::Shared().Range(0, 2) == 0) shift = -shift;
  float most = way.Length() * settings.MaxShiftAsDistancePercent();
  if (settings.clampShift) shift = std::clamp(shift, -most, most);
  return Vector2{-way.y, way.x}.Normalized() * shift;
}

void ExBezierHomingProjectile::OnPhysicsStep() {
  if (!isFlyng) return;
  flyingElapcedTime += Time::step * TimeScaler;
  if (targetProveder) lastTargetPosition = targetProveder->Position();
  float t = flyDuration > 0 ? flyingElapcedTime / flyDuration : 1;
  transform.SetPosition(Lerp(Lerp(startPosition, supportFlyPoint, t), Lerp(supportFlyPoint, lastTargetPosition, t), t));
  if (t < 1) return;
  // Raised before Stop, so a Fly called by a listener has no effect.
  ArrivedDestinationPoint(*this);
  Stop();
}

}  // namespace Logic::Projectile::Extensions
