#include "game/devtools/sequences/SequenceButton.h"

#include "game/devtools/sequences/SecretSequenceManager.h"

namespace SecretSequences {

void SequenceButton::OnClick(const Finger&) { SecretSequenceManager::RegisterSequenceStep(sequenceStepId); }

}  // namespace SecretSequences
