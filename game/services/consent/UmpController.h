/*
 * Requests GDPR consent through the platform object it owns, either as a step of the consent flow
 * or on demand. Both request paths wrap the completion in Queued, so it runs from the dispatcher's
 * queue and not directly from the platform's callback.
 */
#pragma once
#include "game/services/consent/TovPlugin.h"
#include "game/services/consent/TovThreadDispatcher.h"
#include "game/services/consent/UmpAndroid.h"

namespace TovPlug::UMP {
// The consent form as a step, and on demand.
class UmpController : public ConsentFlow::IConsentStep {
 public:
  // Without settings the step counts as not required, and the null pointer is never followed.
  bool IsRequired() const override { return TovPlugin::Settings && TovPlugin::Settings->showGdprOnFirstLaunch; }
  void Init(Completion onComplete) override { RequestGdprConsentIfRequired(onComplete); }

  void RequestGdprConsentIfRequired(Completion onComplete) { platform->RequestConsentIfRequired(Queued(onComplete)); }
  void RequestGdprConsent(Completion onComplete) { platform->RequestConsent(Queued(onComplete)); }
  int GetConsentStatus() { return platform->GetConsentStatus(); }

 private:
  static Completion Queued(Completion completion) {
    return [completion] { TovThreadDispatcher::Enqueue(completion); };
  }

  std::unique_ptr<IUmpPlatform> platform = std::make_unique<UmpAndroid>();
};
}  // namespace TovPlug::UMP
