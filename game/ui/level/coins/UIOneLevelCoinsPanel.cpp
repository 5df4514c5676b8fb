/*
 * Divides the player's gold between the indicator and a label for this level's earnings. Events
 * merely mark the split as outdated through Request, and Recompute does the work once when the
 * indicator raises LateUpdating, however many events came before. While the indicator refreshes
 * itself, the split comes from the statistics and the balance; otherwise the amounts that were set
 * by hand are kept.
 */
#include "game/ui/level/coins/UIOneLevelCoinsPanel.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/FormattingNumbers.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIOneLevelCoinsPanel::OnCreated() {
  signLabel->text.clear();
  label->text = "0";
  indicator = Get<UICurrencyIndicator>();
  SetIsShown(false);
}

void UIOneLevelCoinsPanel::OnEnabled() {
  indicator->CurrencyAmountChanged.Add(this, &Self::Request);
  indicator->AutoRefreshChanged.Add(this, &Self::Request);
  indicator->LateUpdating.Add(this, &Self::Recompute);
  EventManager::AddListener(GameEventType::ON_GAME_GOLD_CHANGE, this, &Self::OnGoldChanged);
  EventManager::MoneyEarnedByDoublingChanged.Add(this, &Self::OnRewardChanged);
  EventManager::MoneyEarnedByStarsChaned.Add(this, &Self::OnRewardChanged);
}

void UIOneLevelCoinsPanel::OnDisabled() {
  // The indicator may be gone by now; the global events must be dropped in any case.
  if (indicator) {
    indicator->CurrencyAmountChanged.Remove(this, &Self::Request);
    indicator->AutoRefreshChanged.Remove(this, &Self::Request);
    indicator->LateUpdating.Remove(this, &Self::Recompute);
  }
  EventManager::RemoveListener(GameEventType::ON_GAME_GOLD_CHANGE, this, &Self::OnGoldChanged);
  EventManager::MoneyEarnedByDoublingChanged.Remove(this, &Self::OnRewardChanged);
  EventManager::MoneyEarnedByStarsChaned.Remove(this, &Self::OnRewardChanged);
}

bool UIOneLevelCoinsPanel::CanEditCurrencyAmount() const { return object.IsActive() && !indicator->AutoRefresh(); }

void UIOneLevelCoinsPanel::SetCurrencyAmount(float amount) {
  if (!CanEditCurrencyAmount()) return;
  currencyAmount = amount;
  Request();
}

// Requests made while the panel is hidden are dropped, not saved for later.
void UIOneLevelCoinsPanel::Request() {
  if (IsShown() && !lateActionExecuting) lateAction = true;
}

void UIOneLevelCoinsPanel::Recompute() {
  if (!std::exchange(lateAction, false)) return;
  auto [ofLevel, balance] = CanEditCurrencyAmount() ? Split{static_cast<int64_t>(currencyAmount),
                                                            static_cast<int64_t>(indicator->CurrencyAmount())}
                                                    : SplitBalance();
  currencyAmount = static_cast<float>(std::max<int64_t>(ofLevel, 0));
  // Should SetCurrencyAmount raise CurrencyAmountChanged, Request would otherwise schedule another
  // pass after this one, and so on without end.
  lateActionExecuting = true;
  indicator->SetCurrencyAmount(static_cast<float>(std::max<int64_t>(balance, 0)));
  lateActionExecuting = false;
  signLabel->text = ofLevel >= 1 ? "+" : "";
  label->text = Utils::FormattingNumbers::FormatCompactLimit(currencyAmount, 0, 4);
}

// Of a balance of 130 with 50 earned here, 50 goes to the label and 80 to the indicator. If the
// balance falls to 30, 20 of the earnings count as spent, which leaves 30 on the label and, after
// the clamp in Recompute, 0 on the indicator.
UIOneLevelCoinsPanel::Split UIOneLevelCoinsPanel::SplitBalance() {
  const auto& statistics = Logic::Global::StatisticController::Instance();
  int64_t total = Logic::Global::DataManager::instance->GetPlayerMoney();
  int ofLevel = statistics.CoinsValueInLevel() - spendFromOneLevelGold;
  if (InitController::instance->levelType == LevelType::Secret) {
    ofLevel = statistics.earnedGoldInSecretLevel;
    // Gold not yet added to the balance is included here, or subtracting ofLevel below would take
    // it from what the player brought.
    if (!statistics.EarnedGoldInSecretLevelAdded) total += ofLevel;
  }
  int extra = statistics.CoinsAmountForStars + statistics.CoinsAmountForX2;
  ofLevel += extra;

  // Who has less than he earned here has spent some of it.
  int spent = static_cast<int>(std::max<int64_t>(ofLevel - total, 0));
  if (extra < 1) spendFromOneLevelGold += spent;
  return {ofLevel - spent, total - ofLevel};
}

}  // namespace UICanvas::Window
