#include "game/services/consent/TermsPrivacyPopup.h"

#include "game/services/consent/TovPlugin.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/platform/Device.h"

namespace TovPlug::TermPriv {

void TermsPrivacyPopup::OnCreated() {
  if (Ref<TovPlugSettingsData> settings = TovPlugin::Settings) {
    privacyUrl = settings->privacyPolicyUrl;
    termsUrl = settings->termsOfServiceUrl;
  } else {
    Log::Error(std::string(Tovplug::TovStrings::SettingsDataName) + " was not found among the packaged resources");
  }
  privacyButton->clicked.Add(Ref(this), [this] { Device::OpenAddress(privacyUrl); });
  termsButton->clicked.Add(Ref(this), [this] { Device::OpenAddress(termsUrl); });
  continueButton->clicked.Add(this, &TermsPrivacyPopup::OnContinue);
}

void TermsPrivacyPopup::OnContinue() {
  if (Completion complete = std::exchange(onComplete, nullptr)) complete();
  object.SetActive(false);
}

}  // namespace TovPlug::TermPriv
