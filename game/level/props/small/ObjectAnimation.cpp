/*
 * Runs an endless back-and-forth tween of the scale while it is enabled, and kills it when
 * disabled.
 */
#include "runtime/animation/Animator.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

// Makes its object pulse, also in a pause.
class ObjectAnimation : public Component {
 public:
  Vector2 scaleValue{0.2f, 0.2f};
  std::optional<Curve> animationCurve;
  float durationAnim = 0.5f;
  FIELDS(ObjectAnimation, Component, scaleValue, animationCurve, durationAnim)

  void OnEnabled() override;
  void OnDisabled() override { scale.Kill(); }

 private:
  Tween scale;
};

void ObjectAnimation::OnEnabled() {
  // An animator that also sets the scale would fight the tween.
  if (Ref<Animator> animator = Get<Animator>()) animator->SetEnabled(false);
  // The target is added to the scale found now: with the defaults, 1 swells to 1.2.
  scale = ScaleTo(transform, Vector3(Vector2(transform.LocalScale()) + scaleValue), durationAnim)
              .Loops(Tween::Endless, Tween::BackAndForth)
              .Clock(Clock::Real);
  if (animationCurve) scale.Ease(*animationCurve);
}
