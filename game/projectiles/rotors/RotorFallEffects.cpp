/*
 * Gives the body one torque and one impulse whenever the component is enabled, unless a FrozenLook
 * sits on the same object.
 */
#include "game/combat/effects/FrozenLook.h"
#include "runtime/math/Random.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"

// Flings a rotor off, whirling, when it appears among the debris.
class RotorFallEffects : public Component {
 public:
  float RotationalSpeed = 5000;
  float MovingSpeed = 100;
  FIELDS(RotorFallEffects, Component, RotationalSpeed, MovingSpeed)

  void OnEnabled() override;
};

void RotorFallEffects::OnEnabled() {
  if (Get<FrozenLook>()) return;
  Ref<Body> rotor = Get<Body>();
  Random& random = Random::Shared();
  rotor->ApplyTorque(RotationalSpeed);
  // The vector is not normalised, so the strength varies along with the direction, up to
  // MovingSpeed on each axis.
  rotor->ApplyImpulse(Vector2{static_cast<float>(random.Range(-1, 1)), random.Range(-1.0f, 1.0f)} * MovingSpeed);
}
