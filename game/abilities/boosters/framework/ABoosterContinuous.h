#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterWithShootRate.h"

namespace Logic::Boosters::Implementations {

// A booster that acts at once, and then again and again. Its wait stands still in pause, and slow motion does not
// stretch it.
class ABoosterContinuous : public ABooster, public Interfaces::IBoosterWithShootRate {
 public:
  RangedFloat repeatDelay = 10;
  FIELDS(ABoosterContinuous, ABooster, repeatDelay)

  RangedFloat RandomCooldown() const override { return repeatDelay; }
  void SetRandomCooldown(RangedFloat seconds) override { repeatDelay = seconds; }
  void Activate() override;

 protected:
  void Teardown() override;
  virtual void OnCooldownEnded() = 0;
  virtual void InitializeImplementation() = 0;
  virtual void DisposeImplementation() = 0;

 private:
  void Repeat();

  RoutineHandle repeater;
};

}  // namespace Logic::Boosters::Implementations
