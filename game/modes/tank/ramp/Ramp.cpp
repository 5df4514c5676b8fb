/*
 * Swings a board between two angles with a tween that drives its body, starting from the lowered
 * one.
 */
#include "game/modes/tank/ramp/Ramp.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"

void Ramp::OnCreated() {
  // A kinematic body is not pushed by the weight on it, so the tween alone sets its angle.
  ramp->SetKind(BodyKind::Kinematic);
  ramp->transform.SetAngle(limits.minValue);
}

void Ramp::MoveUp(std::function<void()> onCompleted) { TurnTo(limits.maxValue, std::move(onCompleted)); }
void Ramp::MoveDown(std::function<void()> onCompleted) { TurnTo(limits.minValue, std::move(onCompleted)); }

// Through its body, so that it lifts what lies on it.
void Ramp::TurnTo(float angle, std::function<void()> onCompleted) {
  // Ends a swing still under way, so that two do not fight over the board. The new one starts at
  // the present angle and takes the full duration.
  rotator.Kill();
  rotator = TweenValue(ramp->Angle(), angle, rotationDuration, [this](float now) { ramp->TurnTo(now); })
                .Owner(this)
                .OnEnd(std::move(onCompleted));
}
