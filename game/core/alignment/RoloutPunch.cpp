/*
 * Moves a target out and back with two tweens, from a rest place noted at creation.
 */
#include "game/core/alignment/RoloutPunch.h"

void RoloutPunch::OnCreated() {
  if (!target) target = transform;
  startLocalPosition = target->LocalPosition();
}

void RoloutPunch::Punch() {
  float start = direction == Direction::LocalX ? startLocalPosition.x : startLocalPosition.y;
  // The running tween must go first, or both would write the same coordinate.
  punchTween.Kill();
  punchTween = Tween::Sequence().Append(Stroke(start, start + strength)).Append(Stroke(start + strength, start));
}

Tween RoloutPunch::Stroke(float from, float to) const {
  auto show = [moved = target, along = direction, from, to](float share) {
    // Only the chosen axis is replaced, so movement along the others is kept.
    Vector3 place = moved->LocalPosition();
    (along == Direction::LocalX ? place.x : place.y) = Lerp(from, to, share);
    moved->SetLocalPosition(place);
  };
  return Tween::Make(target, duration / 2, show).Ease(Ease::InSine);
}
