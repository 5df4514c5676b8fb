/*
 * Plays the reward chest window as a player would and checks, by the change in the player's money,
 * when its 100 gold is paid, that it is paid once and that it can be doubled once. Bring notes the
 * purse and then opens the window, and Won measures from that note, so a test must not touch the
 * money in between. Time passes through Play, and the adverts are steered by the setting of the
 * "adverts" service.
 */
#include "game/data/progress/DataManager.h"
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using UI::Windows::UIRewardChestWithAdWindow;
class RewardChest : public MoneyTest {
 protected:
  UIRewardChestWithAdWindow& Bring(bool isFree) {
    Play(3);
    // Read before the window exists, so that Won counts just what changes from here on.
    before = Logic::Global::DataManager::instance->GetPlayerMoney();
    WindowManager::CreateWindowImmediate(
        WindowHandler::RewardChestWithAdWindow, [=](UIRewardChestWithAdWindow& window) {
          window.Initialize(HundredGold(), window.ChestPrefabs().lootBoxLevel, isFree, true);
        });
    Play(2);
    // The reference is good while the window lives; once it is closed the tests ask Instance
    // instead.
    return *UIRewardChestWithAdWindow::Instance;
  }
  static GamePrizeUniqueItemsContainer HundredGold() {
    GamePrizeUniqueItemsContainer prizes;
    prizes.Add({.itemCount = 100, .itemType = ShopPanelDataType::Gold});
    return prizes;
  }
  static void Tap(Ref<UIButton> button) {
    ASSERT_TRUE(button->IsActive()) << button->Name();
    button->button->Click();
  }
  int Won() const { return Logic::Global::DataManager::instance->GetPlayerMoney() - before; }
  int before = 0;
};

TEST_F(RewardChest, OpensOnceAndDoublesOnce) {
  auto& window = Bring(true);
  Tap(window.freeOpenButton);
  // Called past the button, as a second quick tap would be; the purse must still show 100 and not
  // 200.
  window.OnFreeOpenButtonClicked();
  Play(0.3f);
  EXPECT_EQ(Won(), 100);
  Play(3);
  Tap(window.watchAdForDoublingButton);
  AcceptCard();
  Play(5);
  // An advert that reports itself loaded after the doubling must not bring the button back.
  window.OnAdLoaded();
  EXPECT_FALSE(window.watchAdForDoublingButton->IsActive());
  Tap(window.closeWindowButton);
  Play(4);
  EXPECT_EQ(Won(), 200);
  EXPECT_FALSE(UIRewardChestWithAdWindow::Instance);
}

TEST_F(RewardChest, HidesTheShopButtonOfTheWindowBelowAsLongAsItIsOpen) {
  Play(3);
  Ref<UIOverlayShopButton> below;
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton, [&](auto& overlay) { below = overlay; });
  Play(1);
  auto& window = Bring(false);
  EXPECT_FALSE(below->Get<Canvas>()->Enabled());
  Tap(window.dismissOpenButton);
  Play(4);
  EXPECT_TRUE(below->Get<Canvas>()->Enabled());
}

TEST_F(RewardChest, ForAnAdvertItOpensOnlyAtItsEnd) {
  auto& window = Bring(false);
  // The first advert ends without a reward, so the chest must stay shut and be ready for a second
  // try.
  Service("adverts").Set("reward", "never");
  Tap(window.watchAdForOpenButton);
  AcceptCard();
  Play(6);
  EXPECT_EQ(Won(), 0);
  Service("adverts").Set("reward", "before");
  Tap(window.watchAdForOpenButton);
  AcceptCard();
  Play(5);
  EXPECT_EQ(Won(), 100);
  EXPECT_FALSE(window.watchAdForDoublingButton->IsActive());
}

TEST_F(RewardChest, DeclinedItGivesNothing) {
  auto& window = Bring(false);
  // Back must not close the window, since the next line still needs an active dismiss button.
  window.Back();
  Tap(window.dismissOpenButton);
  window.OnAdLoaded();
  EXPECT_FALSE(window.watchAdForOpenButton->IsActive());
  Play(4);
  EXPECT_EQ(Won(), 0);
  EXPECT_FALSE(UIRewardChestWithAdWindow::Instance);
}
}  // namespace
