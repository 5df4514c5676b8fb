/*
 * Turns the barrel evenly to the calculated angle while its hinge motor is off, so that the two do
 * not pull against each other.
 */
#include "game/modes/tank/subweapons/aiming/LauncherRotateAimer.h"

#include "game/modes/tank/subweapons/aiming/IShootCalculator.h"
#include "game/modes/tank/subweapons/aiming/Launcher.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Tween.h"

namespace AutomaticWeapons {

void LauncherRotateAimer::OnEntering() {
  Ref<HingeJoint> hinge = launcher->HingeJoint();
  if (hinge) hinge->useMotor = false;
  RotateTo(launcher->Rigidbody()->transform, calculator->CachedResult().LauncherAngle, rotationDuration)
      .Ease(Ease::Linear)
      .Owner(Host())
      .OnEnd([this, hinge] {
        // Goes on before the exit, so the motor holds the barrel as the next state begins.
        if (hinge) hinge->useMotor = true;
        InternalExit();
      });
}

}  // namespace AutomaticWeapons
