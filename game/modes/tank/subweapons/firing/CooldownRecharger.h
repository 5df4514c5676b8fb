/*
 * Holds a cycle up for a random time, drawn anew at each entering, and then for as long as a pause
 * lasts.
 */
#pragma once
#include "game/core/values/RangedFloat.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

class IRecharger {
 public:
  virtual ~IRecharger() = default;
};

// The rest between two cycles, a little different each time.
class CooldownRecharger : public State, public IRecharger {
 public:
  explicit CooldownRecharger(RangedFloat rechargeRange) : rechargeRange(rechargeRange) {}

 protected:
  void OnEntering() override {
    // A rest left over from an earlier entering would otherwise end this one too soon.
    recharging.Stop();
    recharging = Host()->StartRoutine(Recharge());
  }
  void OnExiting() override {}

 private:
  Routine Recharge() {
    co_await Seconds(rechargeRange.Random());
    co_await While([this] { return isPaused; });
    InternalExit();
  }

  RangedFloat rechargeRange;
  RoutineHandle recharging;
};

}  // namespace AutomaticWeapons
