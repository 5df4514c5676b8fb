#pragma once
#include "game/services/consent/IConsentStep.h"

namespace TovPlug::TermPriv {
// Shows the terms until the player has gone on from them once, and on demand.
class TermsPrivacyController : public ConsentFlow::IConsentStep {
 public:
  bool IsRequired() const override;
  void Init(Completion onComplete) override;
  void InstantiateTermsPrivacyPopup(Completion onComplete);
};
}  // namespace TovPlug::TermPriv
