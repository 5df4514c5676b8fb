/*
 * Holds the names under which the consent flow finds its resources and its saved mark, and the
 * addresses used unless settings replace them.
 */
#pragma once

namespace Tovplug {
// The fixed names of the consent flow.
struct TovStrings {
  static constexpr const char* SettingsDataName = "TovPlugSettings";
  static constexpr const char* RuntimeCanvasName = "RuntimeCanvas";
  static constexpr const char* TermsPrivacyPopupName = "TermsPrivacyPopup";
  // Under a new key the terms would appear again to players who have seen them.
  static constexpr const char* TermsPrivacyPopupShownKey = "TovPlug_TermsPrivacyPopupShown";
  static constexpr const char* PrivacyPolicyUrl = "https://grindle.example/privacy";
  static constexpr const char* TermsOfServiceUrl = "https://grindle.example/terms";
};
}  // namespace Tovplug
