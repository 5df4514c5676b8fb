/*
 * Wins what can be won in both campaigns, then clicks the unlock notices that come of it and looks
 * where they lead. The helper takes one kind of notice at a time and compares the shop's list and
 * selected good with those the notice names. The lower bounds on the counts keep the test from
 * passing when there are no notices.
 */
#include "game/data/progress/DataManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/items/ShopData.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using namespace Logic::Additional;
using Logic::Global::GameMode::TankMode::TankModeManager;

class UnlockNotices : public MoneyTest {
 protected:
  static void WinAllLevels() {
    auto tankLevels = TankModeManager::LevelsModel();
    for (int level = 0; level < tankLevels->AmountLevels(); level++) tankLevels->LevelCompleted(level, 3);
    auto days = Logic::Global::DataManager::instance;
    for (int day = 0; day < days->allowedLevelCount; day++) days->LevelCompleted(day, 3);
    // One report of the last day brings the notices; days count from 0, so of 90 days it is day
    // 89.
    ShopUnlockMessageManager::instance->OnLevelCompleted(days->allowedLevelCount - 1, false);
  }

  template <class Good>
  static int CountThoseThatLeadToTheirGood(const ShopUnlockMessageManager::Items& notices) {
    int count = 0;
    for (const auto& notice : notices) {
      auto good = dynamic_cast<Good*>(notice.get());
      if (!good) continue;
      notice->ClickAction()();
      Play(3);
      ShopDataPtr shown = ShopManager::instance->Selected();
      EXPECT_EQ(ShopManager::instance->CurrentType(), good->DataType);
      // With nothing selected, -1 gives a failed check instead of a null access.
      EXPECT_EQ(shown ? shown->GetItemIndex() : -1, good->ItemIndex) << ToText(good->DataType);
      count++;
    }
    return count;
  }
};

TEST_F(UnlockNotices, LeadToTheGoodsThatTheyTellOf) {
  Play(2);
  WinAllLevels();
  auto notices = ShopUnlockMessageManager::instance->GetItems();
  EXPECT_GT(CountThoseThatLeadToTheirGood<ShopUnlockItem>(notices), 50);
  EXPECT_GT(CountThoseThatLeadToTheirGood<TankShopUnlockItem>(notices), 15);
}
}  // namespace
