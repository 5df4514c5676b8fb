/*
 * Hooks a shake onto the activation event of a shared sequence when the component is created, so
 * that completing the sequence visibly moves a target.
 */
#include "game/devtools/sequences/SequenceHolder.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace SecretSequences {

// Tells a tester by a shake that his taps were right.
class SequenceAction_DoShakePosition : public Component {
 public:
  Ref<SequenceHolder> sequence;
  // Defaults to the component's own transform.
  Ref<Transform> shakeTarget = transform;
  float shakeDuration = 1, shakeForce = 1;
  FIELDS(SequenceAction_DoShakePosition, Component, sequence, shakeTarget, shakeDuration, shakeForce)

  void OnCreated() override;

 private:
  void Shake();
};

void SequenceAction_DoShakePosition::OnCreated() {
  // Without a sequence assigned, the component stays idle.
  if (sequence) sequence->sequence.Activated.Add(this, &Self::Shake);
}

void SequenceAction_DoShakePosition::Shake() {
  ShakePosition(shakeTarget, {shakeForce, shakeForce, shakeForce}, shakeDuration);
}

}  // namespace SecretSequences
