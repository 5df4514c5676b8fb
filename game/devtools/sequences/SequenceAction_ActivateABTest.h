#pragma once
#include "runtime/object/SceneObject.h"

namespace SecretSequences {

class SequenceHolder;

// Marks the player as a tester, and fetches the remote values that testers get.
class SequenceAction_ActivateABTest : public Component {
 public:
  Ref<SequenceHolder> activationSequence;
  FIELDS(SequenceAction_ActivateABTest, Component, activationSequence)

  void OnCreated() override;

 private:
  void Activate();
};

}  // namespace SecretSequences
