#include "game/ui/level/windows/ending/UIGoldStatisticsWindow.h"

#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/level/windows/ending/UIGoldStatisticsItem.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window {

void UIGoldStatisticsWindow::FillStatisticsText(int moneyValue) {
  const auto& level = Logic::Global::StatisticController::Instance();
  // With what a pet has robbed, or a run of ramming has brought: the rows add up.
  int ofFight = moneyValue - level.CoinsAmountForStars - level.CoinsAmountForX2;
  Count(txtForKilledEnemiesAmount, "GoldStat_KillEnemies", ofFight);
  Count(txtForStarsAmount, "GoldStat_Stars", level.CoinsAmountForStars);
  Count(txtForX2Amount, "GoldStat_x2", level.CoinsAmountForX2);
  Count(txtPurchasedProjectilesAmount, "GoldStat_BuyProjectiles", -level.CoinsAmountPurchasedProjectiles);
  Count(txtTotalIncome, "GoldStat_TotalIncome", moneyValue - level.CoinsAmountPurchasedProjectiles);
}

// In real time, for this window pauses the level.
void UIGoldStatisticsWindow::Count(Ref<UIGoldStatisticsItem> row, const std::string& key, int amount) {
  row->Label()->SetLocalizationDynamic(key);
  auto show = [row](double value) { row->SetValue(static_cast<float>(std::trunc(value))); };
  TweenValue(0, amount, 1, show).Clock(Clock::Real).Owner(this);
}

}  // namespace UICanvas::Window
