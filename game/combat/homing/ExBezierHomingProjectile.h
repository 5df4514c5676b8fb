#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile::Extensions {

// Beside a projectile: carries it on a bow to a target, wherever that moves meanwhile.
class ExBezierHomingProjectile : public Component {
 public:
  class FlyingSettings {
   public:
    RangedFloat supportFlyPointShift{15, 17};  // how far the bow is drawn to the left
    bool randomizeShiftSign = false;
    bool clampShift = false;  // to a share of the distance
    RECORD(flyingSpeed, supportFlyPointShift, randomizeShiftSign, clampShift, maxShiftAsDistancePercent)

    RangedFloat FlyingSpeed() const { return flyingSpeed; }
    void SetFlyingSpeed(RangedFloat speed) {
      speed.Clamp(1, 70);
      flyingSpeed = speed;
    }
    float MaxShiftAsDistancePercent() const { return maxShiftAsDistancePercent; }
    void SetMaxShiftAsDistancePercent(float share) { maxShiftAsDistancePercent = Clamp01(share); }

   private:
    RangedFloat flyingSpeed{39, 41};
    float maxShiftAsDistancePercent = 1;
  };

  FlyingSettings settings;
  FIELDS(ExBezierHomingProjectile, Component, settings)

  Ref<Transform> TargetProvider;  // like the settings, for the next flight
  float TimeScaler = 1;
  Event<ExBezierHomingProjectile&> ArrivedDestinationPoint;

  void Fly();
  void Stop() { isFlyng = false; }

  void OnPhysicsStep() override;

 private:
  Vector2 DrawShift(Vector2 way) const;

  bool isFlyng = false;
  float flyingElapcedTime = 0, flyDuration = 0;
  Vector2 startPosition, supportFlyPoint, lastTargetPosition;
  Ref<Transform> targetProveder;
};

}  // namespace Logic::Projectile::Extensions
