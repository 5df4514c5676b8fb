/*
 * Scales a target up or down when the event trigger beside it reports a press or a release. Both
 * ways run through Scale, which replaces the tween that is still under way.
 */
#pragma once
#include "runtime/canvas/controls/EventTrigger.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

// Beside an event trigger: gives its target another size for as long as a finger is down.
class TankModeButtonAnimation : public Component {
 public:
  Ref<Transform> target;
  float onDowsScale = 2, onUpScale = 1;
  float duration = 0.2f;
  Curve onDownSizeEase = Curve::Line(0, 1), onUpSizeEase = Curve::Line(0, 1);
  FIELDS(TankModeButtonAnimation, Component, target, onDowsScale, onUpScale, duration, onDownSizeEase, onUpSizeEase)

  void OnCreated() override {
    // Both factors multiply this size and not the current one, so quick taps do not add up: from
    // 0.5, a factor of 2 always gives 1.
    initscale = target->LocalScale();
    Get<EventTrigger>()->pressed.Add(this, &Self::OnDown);
    Get<EventTrigger>()->released.Add(this, &Self::OnUp);
  }
  void OnDestroyed() override { scaler.Kill(); }

 private:
  void OnDown(const Finger&) { Scale(onDowsScale, onDownSizeEase); }
  void OnUp(const Finger&) { Scale(onUpScale, onUpSizeEase); }
  void Scale(float factor, const Curve& ease) {
    scaler.Kill();
    // On the real clock, the button also answers while game time stands still.
    scaler = ScaleTo(target, initscale * factor, duration).Ease(ease).Clock(Clock::Real);
  }

  Tween scaler;
  Vector3 initscale;
};
