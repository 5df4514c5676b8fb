/*
 * A state that turns a launcher to the angle its shot calculator holds, in the same time however
 * far the turn is.
 */
#pragma once
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

class IShootCalculator;
class IWeaponLauncher;

class ITargetAimer {
 public:
  virtual ~ITargetAimer() = default;
};

// Turns the launcher to the angle of the next shot.
class LauncherRotateAimer : public State, public ITargetAimer {
 public:
  LauncherRotateAimer(Ref<IWeaponLauncher> launcher, float rotationDuration,
                      std::shared_ptr<IShootCalculator> shootCalculator)
      : launcher(launcher),
        rotationDuration(rotationDuration),
        calculator(Required(shootCalculator, "shootCalculator")) {}

 protected:
  void OnEntering() override;
  void OnExiting() override {}

 private:
  Ref<IWeaponLauncher> launcher;
  float rotationDuration;
  // Read on entering, so the calculator has to play earlier in the cycle.
  std::shared_ptr<IShootCalculator> calculator;
};

}  // namespace AutomaticWeapons
