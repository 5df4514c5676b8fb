/*
 * Switches a shop cell between an advert that can be watched and a countdown to the next one.
 * GamePurchaseManager drives it through two events that are heard only while the cell is enabled:
 * one brings the remaining time, the other makes CheckAdvert() read the status again.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/currencyshop/plain/DonationItem.h"
#include "runtime/canvas/graphics/Text.h"

// Gold for an advert, or the time until there is one.
class AdDonationItem : public DonationItem {
 public:
  Ref<SceneObject> activeState, inactiveState;
  Ref<Text> adTimerText;
  FIELDS(AdDonationItem, DonationItem, activeState, inactiveState, adTimerText)

  void OnCreated() override { ShowReady(true); }
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void CheckAdvert();
  void ShowCooldown(const std::string& timeLeft);
  void ShowReady(bool isReady);
};

void AdDonationItem::OnEnabled() {
  GamePurchaseManager::adWaiting.Add(this, &AdDonationItem::ShowCooldown);
  GamePurchaseManager::adLoaded.Add(this, &AdDonationItem::CheckAdvert);
  // Events sent while the cell was disabled were missed, so the status is read once here.
  CheckAdvert();
}

void AdDonationItem::OnDisabled() {
  GamePurchaseManager::adWaiting.Remove(this, &AdDonationItem::ShowCooldown);
  GamePurchaseManager::adLoaded.Remove(this, &AdDonationItem::CheckAdvert);
}

void AdDonationItem::CheckAdvert() {
  GamePurchaseManager& adverts = GamePurchaseManager::Instance();
  bool isReady = adverts.CheckDonationAdStatus();
  // One text serves both states: the localized "Get" when ready, else the time left.
  adTimerText->text = isReady ? LocalizationManager::GetTextByKey("Get") : adverts.GetCurrentTimerStatus();
  SetButtonsState(isReady);
  ShowReady(isReady);
}

// Changes the text alone; the buttons and the two state objects wait for CheckAdvert().
void AdDonationItem::ShowCooldown(const std::string& timeLeft) { adTimerText->text = timeLeft; }

void AdDonationItem::ShowReady(bool isReady) {
  activeState->SetActive(isReady);
  inactiveState->SetActive(!isReady);
}
