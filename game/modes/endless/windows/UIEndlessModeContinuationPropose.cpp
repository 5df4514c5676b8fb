/*
 * Offers to continue a lost endless run, either for a set price or for an advert plus some gold.
 * Initialize stores the terms and leaves price and callbacks to the base class. The advert way
 * starts in WatchAd, which checks the gold, and ends in PayForAd, which takes it and applies the
 * offer. Purchase, advert and refusal are each reported under their own name.
 */
#include "game/modes/endless/windows/UIEndlessModeContinuationPropose.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/offers/EndlessModeContinuerSettings.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::SingleMode {
void UIEndlessModeContinuationPropose::Initialize(Ref<EndlessModeContinuerSettings> terms, Action onApply,
                                                  Action onDiscard) {
  if (!terms) throw std::invalid_argument("settings");
  // Stored before the base class takes over the offer, since SetupButtons does nothing while this
  // is empty.
  settings = terms;
  Offer(settings->currency, settings->price, std::move(onApply), std::move(onDiscard));
  priceAd->text = Format("-{0}", settings->AdCoinsPrice());
  GameMessages::SendAnalyticsEvent("Endless_ContinueShow", {{"WaveIndex", EndlessAccessModule::CurrentWaveIndex() + 1},
                                                            {"Killed_value", EndlessAccessModule::EnemyKilledCount()},
                                                            {"Gem_value", settings->price},
                                                            {"Money_value", settings->AdCoinsPrice()}});
}

void UIEndlessModeContinuationPropose::SetupButtons() {
  if (!settings) return;
  applyByAd->object.SetActive(IsAdvertReady());
  AContinuationPropose::SetupButtons();
}

void UIEndlessModeContinuationPropose::WatchAd() {
  if (!settings || !TakesAnswers() || isWatching) return;
  int gold = settings->AdCoinsPrice();
  // Checked ahead of the advert, so that nobody watches one and then lacks the gold.
  if (!GameCurrencyManager::Instance().CheckCurrency(Model::CurrencyType::Gold, gold)) {
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Gold}});
    return SoundsManager::PlaySound("NoEnoughMoney");
  }
  // The amount is captured by value, so what was checked is what gets taken.
  ShowAdvert([this, gold] { PayForAd(gold); });
}

void UIEndlessModeContinuationPropose::PayForAd(int gold) {
  // The offer may have been answered in the meantime; then no gold is taken.
  if (isAnswered) return;
  GameCurrencyManager::Instance().SubtractCurrency(Model::CurrencyType::Gold, gold);
  auto& statistics = Logic::Global::StatisticController::Instance();
  statistics.SetCoinsValueInLevel(statistics.CoinsValueInLevel() - gold);
  // A run that earned 30 and pays 50 ends at 0 here, not at -20. The lost window shows and doubles
  // this figure.
  statistics.coinsAmountInSubLevel = std::max(0, statistics.coinsAmountInSubLevel - gold);
  ApplySoon();
  ReportResult("Ad");
}

void UIEndlessModeContinuationPropose::ReportResult(const std::string& result) {
  GameMessages::SendAnalyticsEvent("Endless_ContinueResult", {{"Item_state", result}});
}
}  // namespace UI::SingleMode
