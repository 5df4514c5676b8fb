#pragma once
#include "game/services/consent/IConsentStep.h"

namespace TovPlug::TermPriv {
// Shows the terms once for each installation, and on demand.
class TermsPrivacyController : public ConsentFlow::IConsentStep {
 public:
  bool IsRequired() const override;
  void Init(Completion onComplete) override;
  void InstantiateTermsPrivacyPopup(Completion onComplete);
};
}  // namespace TovPlug::TermPriv
