#include "game/devtools/sequences/SequenceAction_ActivateABTest.h"

#include "game/devtools/sequences/SequenceHolder.h"
#include "game/services/config/RemoteConfig.h"
#include "runtime/platform/analytics/AnalyticsService.h"

namespace SecretSequences {

void SequenceAction_ActivateABTest::OnCreated() {
  if (activationSequence) activationSequence->sequence.Activated.Add(this, &Self::Activate);
}

void SequenceAction_ActivateABTest::Activate() {
  AnalyticsService::Current().SetUserProperty("AB_test_activation_QA", "activated");
  RemoteConfig::Instance().ForceFetch();
}

}  // namespace SecretSequences
