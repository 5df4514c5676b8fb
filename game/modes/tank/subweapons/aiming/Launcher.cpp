#include "game/modes/tank/subweapons/aiming/Launcher.h"

#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace AutomaticWeapons {

void Launcher::OnCreated() {
  if (hingeJoint) hingeJoint->useMotor = true;
}

// A hinge counts its angle the other way round.
AngleRestrictor Launcher::AnglesRestrictor() {
  if (restrictor) return *restrictor;
  Ref<::HingeJoint> hinge = rigidbody->Get<::HingeJoint>();
  restrictor = hinge ? AngleRestrictor(-hinge->limits.upper, -hinge->limits.lower) : AngleRestrictor::Dummy();
  return *restrictor;
}

}  // namespace AutomaticWeapons
