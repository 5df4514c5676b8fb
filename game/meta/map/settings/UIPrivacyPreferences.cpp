/*
 * Shows the privacy choices, opens the policy and can ask for consent again. Submitting passes the
 * consent state on to the adverts and the analytics before the window hides.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/consent/TovPlugin.h"
#include "game/services/consent/TovStrings.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/platform/Device.h"

// Leads to the privacy policy, and back to the consent form.
class UIPrivacyPreferences : public AWindowBase {
 public:
  std::string privacyUrl = Tovplug::TovStrings::PrivacyPolicyUrl;
  FIELDS(UIPrivacyPreferences, AWindowBase, privacyUrl)

  void OnButtonClickSubmit();
  void OnButtonClickOpenPrivacePolicy();
  void OpenGdprPanel();
  // Destroys the window's object directly, without going through HideWindow.
  void HidePrivacyWindow() { Destroy(Ref<SceneObject>(object)); }
  OPERATIONS(AWindowBase, OnButtonClickSubmit, OnButtonClickOpenPrivacePolicy, OpenGdprPanel, HidePrivacyWindow)

 protected:
  // Left empty so that Back does not dismiss the window without a submit.
  void InternalBack() override {}
};

void UIPrivacyPreferences::OnButtonClickSubmit() {
  SoundsManager::PlaySound("Click");
  Start_Ads::Instance().UpdateGDPRSettings();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::SetGDPRState();
  HideWindow(false);
}

void UIPrivacyPreferences::OnButtonClickOpenPrivacePolicy() {
  SoundsManager::PlaySound("Click");
  Device::OpenAddress(privacyUrl);
}

void UIPrivacyPreferences::OpenGdprPanel() {
  // The callback is empty, so nothing here follows the answer; the adverts and analytics are
  // updated on submit.
  TovPlug::TovPlugin::RequestGdprConsent([] {});
}
