#include "game/meta/map/settings/UIPrivacyPreferences.h"

#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/consent/TovPlugin.h"
#include "runtime/platform/Device.h"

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
  TovPlug::TovPlugin::RequestGdprConsent([] {});
}
