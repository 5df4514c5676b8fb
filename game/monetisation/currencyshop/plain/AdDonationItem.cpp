#include "game/monetisation/currencyshop/plain/AdDonationItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "runtime/canvas/graphics/Text.h"

void AdDonationItem::OnEnabled() {
  GamePurchaseManager::adWaiting.Add(this, &AdDonationItem::ShowCooldown);
  GamePurchaseManager::adLoaded.Add(this, &AdDonationItem::CheckAdvert);
  CheckAdvert();
}

void AdDonationItem::OnDisabled() {
  GamePurchaseManager::adWaiting.Remove(this, &AdDonationItem::ShowCooldown);
  GamePurchaseManager::adLoaded.Remove(this, &AdDonationItem::CheckAdvert);
}

void AdDonationItem::CheckAdvert() {
  GamePurchaseManager& adverts = GamePurchaseManager::Instance();
  bool isReady = adverts.CheckDonationAdStatus();
  adTimerText->text = isReady ? LocalizationManager::GetTextByKey("Get") : adverts.GetCurrentTimerStatus();
  SetButtonsState(isReady);
  ShowReady(isReady);
}

void AdDonationItem::ShowCooldown(const std::string& timeLeft) { adTimerText->text = timeLeft; }

void AdDonationItem::ShowReady(bool isReady) {
  activeState->SetActive(isReady);
  inactiveState->SetActive(!isReady);
}
