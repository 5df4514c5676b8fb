#pragma once
#include "game/services/consent/IConsentStep.h"
#include "game/services/consent/TovStrings.h"
#include "runtime/object/Component.h"

class Button;
class LinkClickEventHandler;

namespace TovPlug::TermPriv {
// Links to the terms and the privacy policy, and a button to go on.
class TermsPrivacyPopup : public Component {
 public:
  Ref<Button> continueButton, privacyButton, termsButton;
  Ref<LinkClickEventHandler> links;  // of the words that name the two: "terms" and "privacy"
  FIELDS(TermsPrivacyPopup, Component, continueButton, privacyButton, termsButton, links)

  Completion onComplete;

  void OnContinue();

  void OnCreated() override;

 private:
  std::string privacyUrl = Tovplug::TovStrings::PrivacyPolicyUrl;
  std::string termsUrl = Tovplug::TovStrings::TermsOfServiceUrl;
};
}  // namespace TovPlug::TermPriv
