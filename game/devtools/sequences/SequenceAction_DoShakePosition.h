#pragma once
#include "runtime/object/SceneObject.h"

namespace SecretSequences {

class SequenceHolder;

// Tells a tester by a shake that his taps were right.
class SequenceAction_DoShakePosition : public Component {
 public:
  Ref<SequenceHolder> sequence;
  Ref<Transform> shakeTarget = transform;
  float shakeDuration = 1, shakeForce = 1;
  FIELDS(SequenceAction_DoShakePosition, Component, sequence, shakeTarget, shakeDuration, shakeForce)

  void OnCreated() override;

 private:
  void Shake();
};

}  // namespace SecretSequences
