/*
 * Runs the window with the artifact offers. On creation it pairs buttons with offers and connects
 * each to a purchase, then starts a routine that keeps the buttons disabled. A click that does get
 * through goes to the purchases model, and a success is shown by an effect at the counter and a
 * sound.
 */
#include "game/meta/progression/event/goods/UIArtifactPurchases.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"

namespace Logic::Global::GameEvents {
void UIArtifactPurchases::OnCreated() {
  AAutoOpenWindow::OnCreated();
  artifacts = GameEventsManager::IngamePurchasesModel()->artifacts;
  // The shorter list sets the limit: with 3 offers and 2 buttons, the third offer is not shown.
  for (size_t i = 0; i < std::min(artifacts.size(), buyButtons.size()); i++) {
    buyButtons[i]->Setup(artifacts[i]->currency, artifacts[i]->purchaseCost);
    buyButtons[i]->onButtonClick.Add(Ref(this),
                                     [this, i] { OnBuyButtonClick(*artifacts[i], buyButtons[i]->transform); });
  }
  StartRoutine(KeepButtonsDisabled());
}

// Repeats each second with no exit of its own, so a button that is made clickable elsewhere is
// disabled again at the next pass.
Routine UIArtifactPurchases::KeepButtonsDisabled() {
  while (true) {
    for (const Ref<UIPriceButton>& button : buyButtons) button->SetInteractable(false);
    co_await Seconds(1);
  }
}

void UIArtifactPurchases::ShowWindowAnalytics(const std::string& source) {
  GameMessages::SendAnalyticsEvent(
      "ArtifactsPurchases_open",
      {{"Level_index", GameEventsManager::LevelsModel()->GetCorrectLastLevel()}, {"Source", source}});
}

// The pack number is not used, as the same text explains each pack.
void UIArtifactPurchases::OnButtonClickPackInfo(int) {
  Helper::ShowInfoWindow(LocalizationManager::GetTextByKey("Information"),
                         LocalizationManager::GetTextByKey("ArtifactPurchases_Desc"), {});
}

void UIArtifactPurchases::OnBuyButtonClick(const ArtifactModel& model, const Transform& origin) {
  // A refused purchase ends here, with neither effect nor sound.
  if (!GameEventsManager::IngamePurchasesModel()->BuyArtifacts(model.id)) return;
  auto counter = CurrencyPanels::Artifacts();
  // Without a counter the purchase still stands, and just the effect and the sound are left out.
  if (!counter) return;
  // The counter has followed the purchase already.
  counter->StartFlyEffect(model.purchaseCount, origin.Position(), false, {}, false, false, false);
  // Stopped first, so that a second purchase starts the sound afresh.
  SoundsManager::StopSound("GetDonateCoins");
  SoundsManager::PlaySound("GetDonateCoins");
  CallAfter(2, Clock::Real, [] { SoundsManager::StopSound("GetDonateCoins"); });
}
}  // namespace Logic::Global::GameEvents
