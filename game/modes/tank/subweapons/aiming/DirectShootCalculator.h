/*
 * Works out on entering the state how to shoot at the selector's target with the loaded
 * projectile, and keeps the result for later states. Without a projectile the machine stalls
 * instead.
 */
#pragma once
#include "game/core/values/RangedFloat.h"
#include "game/modes/tank/subweapons/aiming/IShootCalculator.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

class IAccuracyOffset;
class IProjectileLoader;
class ITargetSelector;

// Finds the flatter of the two flights that reach the target. When that is gone, the cycle begins anew.
class DirectShootCalculator : public State, public IShootCalculator {
 public:
  DirectShootCalculator(RangedFloat shootMagnitude, AngleRestrictor angleRestrictor,
                        std::shared_ptr<ITargetSelector> targetSelector,
                        std::shared_ptr<IProjectileLoader> projectileLoader, std::shared_ptr<IAccuracyOffset> accuracy);

  const Calculations& CachedResult() const override { return cachedResult; }
  Calculations Calculate(Vector2 launchPosition, Vector2 targetPosition, ProjectileOptions projectileOptions,
                         Vector2 acceleration, AngleRestrictor restrictor) override;
  // Turns the shot to the nearest allowed angle and keeps its speed: 50 degrees under limits of
  // -10 and 30 becomes 30.
  static Vector2 ClampShootingVelocity(Vector2 velocity, AngleRestrictor restrictor);
  // A speed of almost zero gives a zero direction, which avoids a division by zero.
  static Calculations DecomposeShootVelocity(Vector2 velocity);

 protected:
  void OnEntering() override;
  void OnExiting() override {}

 private:
  RangedFloat shootMagnitude;
  AngleRestrictor angleRestrictor;
  std::shared_ptr<IProjectileLoader> loader;
  std::shared_ptr<ITargetSelector> selector;
  // May be passed as null, and is then replaced by a DummyAccuracy; the loader and selector are
  // required.
  std::shared_ptr<IAccuracyOffset> accuracy;
  Calculations cachedResult;
};

}  // namespace AutomaticWeapons
