/*
 * Turns a click on an element into a step of the hidden sequences: its id goes to the manager,
 * which offers the recent steps to them.
 */
#include "game/devtools/sequences/SecretSequenceManager.h"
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

void SequenceButton::OnClick(const Finger&) { SecretSequenceManager::RegisterSequenceStep(sequenceStepId); }

}  // namespace SecretSequences
