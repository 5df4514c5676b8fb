#pragma once
#include "runtime/object/Ref.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/consent/ConsentService.h"

class StandInCard;

// The stand-in "consent". No data leaves the machine, so it requires none, unless it is set to "status" "2". With
// "status" "throws" the status can't be read.
class LocalConsent : public ConsentService, public StandIn {
 public:
  LocalConsent() : StandIn("consent") {}

  bool Set(const std::string& setting, const std::string& value) override;
  int GetConsentStatus() override;
  void RequestConsentIfRequired(Callback callback) override;
  void RequestConsent(Callback callback) override;
  void StopProcess() override;

 private:
  void ShowForm(const Callback& callback);
  void End(const Callback& callback);

  int status = NotRequired;
  bool statusThrows = false;
  Ref<StandInCard> form;
};
