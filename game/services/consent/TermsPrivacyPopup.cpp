/*
 * Wires the popup's buttons and text links to two addresses and reports when the player goes on.
 * OnCreated takes the addresses from the settings and connects the handlers; OnContinue runs the
 * completion that the creator of the popup has put into onComplete.
 */
#include "game/services/consent/TermsPrivacyPopup.h"

#include "game/core/components/LinkClickEventHandler.h"
#include "game/core/text/LocalizationManager.h"
#include "game/services/consent/TovPlugin.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/Device.h"
#include "runtime/text/Format.h"

namespace TovPlug::TermPriv {

void TermsPrivacyPopup::OnCreated() {
  // Without settings the addresses from TovStrings stay, so the links still lead somewhere.
  if (Ref<TovPlugSettingsData> settings = TovPlugin::Settings) {
    privacyUrl = settings->privacyPolicyUrl;
    termsUrl = settings->termsOfServiceUrl;
  } else {
    Log::Error(std::string(Tovplug::TovStrings::SettingsDataName) + " was not found among the packaged resources");
  }
  privacyButton->clicked.Add(Ref(this), [this] { Device::OpenAddress(privacyUrl); });
  termsButton->clicked.Add(Ref(this), [this] { Device::OpenAddress(termsUrl); });
  // The translated text receives three pieces: an opening tag for each link and one closing that
  // serves both.
  links->Get<Text>()->text = Format(LocalizationManager::GetTextByKey("Terms_Text"), "<color=#2f6fae><link=terms>",
                                    "<color=#2f6fae><link=privacy>", "</link></color>");
  // The ids come from the tags above; whatever is not "terms" opens the privacy policy.
  links->LinkClicked.Add(
      Ref(this), [this](const std::string& link) { Device::OpenAddress(link == "terms" ? termsUrl : privacyUrl); });
  continueButton->clicked.Add(this, &TermsPrivacyPopup::OnContinue);
}

void TermsPrivacyPopup::OnContinue() {
  // Emptied before the call, so a second press cannot complete twice, and a popup without a
  // completion just closes.
  if (Completion complete = std::exchange(onComplete, nullptr)) complete();
  object.SetActive(false);
}

}  // namespace TovPlug::TermPriv
