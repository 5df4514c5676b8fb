/*
 * Makes an object swell by scaleValue and shrink back without end. It runs on real time, so a
 * pause of the game does not stop it.
 */
#include "game/level/touches/ObjectAnimation.h"

#include "runtime/animation/Animator.h"

void ObjectAnimation::OnEnabled() {
  if (Ref<Animator> animator = Get<Animator>()) animator->SetEnabled(false);
  scale = ScaleTo(transform, Vector3(Vector2(transform.LocalScale()) + scaleValue), durationAnim)
              .Loops(Tween::Endless, Tween::BackAndForth)
              .Clock(Clock::Real);
  if (animationCurve) scale.Ease(*animationCurve);
}
