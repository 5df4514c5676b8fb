#include "game/devtools/sequences/SequenceAction_DoShakePosition.h"

#include "game/devtools/sequences/SequenceHolder.h"
#include "runtime/time/Tween.h"

namespace SecretSequences {

void SequenceAction_DoShakePosition::OnCreated() {
  if (sequence) sequence->sequence.Activated.Add(this, &Self::Shake);
}

void SequenceAction_DoShakePosition::Shake() {
  ShakePosition(shakeTarget, {shakeForce, shakeForce, shakeForce}, shakeDuration);
}

}  // namespace SecretSequences
