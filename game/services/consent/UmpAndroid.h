#pragma once
#include "game/services/consent/IConsentStep.h"
#include "runtime/platform/consent/ConsentService.h"
#include "runtime/time/Routine.h"

namespace TovPlug::UMP {
// What a system offers for the consent form. Its callbacks may run on any thread.
class IUmpPlatform {
 public:
  virtual ~IUmpPlatform() = default;
  virtual int GetConsentStatus() = 0;
  virtual void RequestConsent(Completion callback) = 0;
  virtual void RequestConsentIfRequired(Completion callback) = 0;
};

// Asks the consent service, one request at a time. Each completes once: when the service answers, or when it has been
// silent for too long and does not insist on consent.
class UmpAndroid : public IUmpPlatform {
 public:
  int GetConsentStatus() override;
  void RequestConsent(Completion callback) override { Ask(&ConsentService::RequestConsent, callback); }
  void RequestConsentIfRequired(Completion callback) override {
    Ask(&ConsentService::RequestConsentIfRequired, callback);
  }

 private:
  struct Request;
  void Ask(void (ConsentService::*call)(ConsentService::Callback), Completion callback);
  Routine WaitingForAndroidResults(std::shared_ptr<Request> request);

  std::shared_ptr<Request> ConsentResult;  // the latest
};
}  // namespace TovPlug::UMP
