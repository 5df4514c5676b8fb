#pragma once
#include <algorithm>

#include "game/modes/tank/subweapons/machine/State.h"
#include "runtime/math/Random.h"

namespace AutomaticWeapons {

// How far beside its target a shot is aimed.
class IAccuracyOffset {
 public:
  virtual ~IAccuracyOffset() = default;
  virtual Vector2 TargetOffset() const = 0;
  virtual float Radius() const = 0;
};

class DummyAccuracy : public IAccuracyOffset {
 public:
  Vector2 TargetOffset() const override { return {}; }
  float Radius() const override { return 0; }
};

// Draws a place on a circle round the target, which holds until the state is entered again.
class SpreadRadiusRange : public State, public IAccuracyOffset {
 public:
  SpreadRadiusRange(int accuracy, float maxSpreadRadius)
      : accuracy(std::clamp(accuracy, 0, 100)), maxSpreadRadius(maxSpreadRadius) {}

  Vector2 TargetOffset() const override { return offset; }
  float Radius() const override { return radius; }

 protected:
  void OnEntering() override {
    auto radians = static_cast<float>(Random::Shared().Range(0, 360));
    radius = maxSpreadRadius * (1 - static_cast<float>(accuracy) / 100);
    offset = Vector2(std::sin(radians), std::cos(radians)) * radius;
    InternalExit();
  }
  void OnExiting() override {}

 private:
  int accuracy;
  float maxSpreadRadius;
  Vector2 offset;
  float radius = 0;
};

}  // namespace AutomaticWeapons
