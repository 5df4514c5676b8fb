/*
 * A state that turns a launcher to a fixed rotation relative to its parent, and exits by itself
 * when the turn is done.
 */
#pragma once
#include "game/modes/tank/subweapons/aiming/Launcher.h"
#include "game/modes/tank/subweapons/machine/State.h"
#include "runtime/time/Tween.h"

namespace AutomaticWeapons {

// Turns the launcher back to rest. Left early, it stops where it is.
class LocalRotationAimer : public State {
 public:
  LocalRotationAimer(Ref<IWeaponLauncher> launcher, float rotationDuration, float localRotation)
      : launcher(Required(launcher, "launcher")), rotationDuration(rotationDuration), localRotation(localRotation) {}

 protected:
  void OnEntering() override {
    turning = RotateLocalTo(launcher->GO()->transform, localRotation, rotationDuration).Owner(Host()).OnEnd([this] {
      InternalExit();
    });
  }
  // Without this the tween would turn on under the next state and pull against an aimer there.
  void OnExiting() override { turning.Kill(); }

 private:
  Ref<IWeaponLauncher> launcher;
  float rotationDuration, localRotation;
  Tween turning;
};

}  // namespace AutomaticWeapons
