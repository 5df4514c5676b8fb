#pragma once
#include "game/services/consent/TovStrings.h"
#include "runtime/content/Asset.h"

// Which steps of the consent flow are switched on, and where the terms can be read.
class TovPlugSettingsData : public Asset {
 public:
  bool showGdprOnFirstLaunch = false;
  bool showAttOnFirstLaunch = false;
  bool showTermsPrivacyOnFirstLaunch = false;
  std::string privacyPolicyUrl = Tovplug::TovStrings::PrivacyPolicyUrl;
  std::string termsOfServiceUrl = Tovplug::TovStrings::TermsOfServiceUrl;
  FIELDS(TovPlugSettingsData, Asset, showGdprOnFirstLaunch, showAttOnFirstLaunch, showTermsPrivacyOnFirstLaunch,
         privacyPolicyUrl, termsOfServiceUrl)
};
