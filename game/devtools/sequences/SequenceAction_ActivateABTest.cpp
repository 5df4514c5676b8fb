#include "game/devtools/sequences/SequenceHolder.h"
#include "game/services/config/RemoteConfig.h"
#include "runtime/object/SceneObject.h"
#include "runtime/platform/analytics/AnalyticsService.h"

namespace SecretSequences {

// Marks the player as a tester, and fetches the remote values that testers get.
class SequenceAction_ActivateABTest : public Component {
 public:
  Ref<SequenceHolder> activationSequence;
  FIELDS(SequenceAction_ActivateABTest, Component, activationSequence)

  void OnCreated() override;

 private:
  void Activate();
};

void SequenceAction_ActivateABTest::OnCreated() {
  if (activationSequence) activationSequence->sequence.Activated.Add(this, &Self::Activate);
}

void SequenceAction_ActivateABTest::Activate() {
  AnalyticsService::Current().SetUserProperty("AB_test_activation_QA", "activated");
  RemoteConfig::Instance().ForceFetch();
}

}  // namespace SecretSequences
