#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class UIGoldStatisticsItem;

namespace UICanvas::Window {

// Where the gold of a won level came from, and where it went.
class UIGoldStatisticsWindow : public AAutoOpenWindow {
 public:
  Ref<UIGoldStatisticsItem> txtForKilledEnemiesAmount, txtForStarsAmount, txtForX2Amount, txtPurchasedProjectilesAmount,
      txtTotalIncome;
  FIELDS(UIGoldStatisticsWindow, AAutoOpenWindow, txtForKilledEnemiesAmount, txtForStarsAmount, txtForX2Amount,
         txtPurchasedProjectilesAmount, txtTotalIncome)

  void FillStatisticsText(int moneyValue);

 private:
  void Count(Ref<UIGoldStatisticsItem> row, const std::string& key, int amount);
};

}  // namespace UICanvas::Window
