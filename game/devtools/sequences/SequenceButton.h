#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/object/SceneObject.h"

namespace SecretSequences {

// A hidden spot of the interface.
class SequenceButton : public Component, public IClickable {
 public:
  int sequenceStepId = 0;
  FIELDS(SequenceButton, Component, sequenceStepId)

  void OnClick(const Finger&) override;
};

}  // namespace SecretSequences
