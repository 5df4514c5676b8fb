/*
 * Tests the currency indicators that lie over a level: their text, when they are shown, who
 * receives their clicks and how coins fly to them. Purse starts with 50 gold, set before the
 * panels are made, and the sums in the tests build on it. The balance itself lives in DataManager;
 * an indicator follows it unless something holds its refresh back.
 */
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Text.h"
#include "tests/ui/level/LevelUiTest.h"

namespace {
class Purse : public LevelUiTest {
 protected:
  void SetUp() override {
    LevelUiTest::SetUp();
    DataManager::instance->SetPlayerMoney(50);
    canvas = Copy(Content::LoadTemplate("UI/CurrencyPanels"))->Get<Canvas>();
    gold = CurrencyPanels::Gold();
  }
  Ref<Canvas> canvas;
  Ref<CurrencyPanels::Indicator> gold;
};

TEST_F(Purse, FollowsTheBalanceUnlessItIsHeld) {
  // 50 + 99949 is 99999, which is still written out in full.
  DataManager::instance->AddMoney(99949, true);
  gold->SetLocalRefresh(true);
  // The balance is now 123456, but the held label must not show it. Once released it shows 123.5K,
  // rounded to one decimal.
  DataManager::instance->AddMoney(23457, true);
  Wait(0.1f);
  EXPECT_EQ(gold->labelCurrencyAmount->text, "99999");
  gold->SetLocalRefresh(false);
  // Adding 0 changes no balance; it gives the released label an occasion to refresh.
  DataManager::instance->AddMoney(0, true);
  Wait(0.1f);
  EXPECT_EQ(gold->labelCurrencyAmount->text, "123.5K");
}

TEST_F(Purse, ShowsJewelsOnlyWhileTheBattleStandsAndKeepsAboveWindows) {
  EXPECT_TRUE(gold->IsShown());
  EXPECT_FALSE(CurrencyPanels::Jewel()->IsShown());
  display->OnButtonClickPause();
  Wait(1.5f);
  EXPECT_TRUE(CurrencyPanels::Jewel()->IsShown());
  // An open window raises the panels' canvas above itself; when it is gone the canvas returns to
  // 200.
  EXPECT_GT(canvas->order, WindowManager::Utility::TopmostWindow()->Canvas()->order);
  Click("Resume");
  Wait(1);
  EXPECT_FALSE(CurrencyPanels::Jewel()->IsShown());
  EXPECT_EQ(canvas->order, 200);
}

TEST_F(Purse, GivesAClickToTheNewestContextThatLives) {
  SceneObject &level = SceneObject::Create("Older"), &window = SceneObject::Create("Newer");
  Ref<Object> asked;
  gold->Clicked.Add(gold, [&](ACurrencyPanel::ClickedEventArgs& args) {
    asked = args.Context();
    args.Prevent();
  });
  // The level is pushed twice and the window last. With the window destroyed, the click falls to
  // the level, and removing the level takes away both of its entries.
  for (SceneObject* context : {&level, &level, &window}) CurrencyPanels::PushContext(context, {gold});
  Destroy(Ref<SceneObject>(window));
  Wait(0.1f);
  gold->button->Click();
  EXPECT_EQ(asked.Get(), &level);
  EXPECT_EQ(CurrencyPanels::RemoveContext(&level), 2);
}

TEST_F(Purse, ShowsTheButtonsOfTheNewestSelection) {
  // A selection belongs to the object that made it. The display's choice of gold covers the
  // canvas's choice of jewels, and taking it back uncovers the older one, which hides the gold
  // button. With no selection left the button is shown, until a block hides it.
  CurrencyPanels::SelectIndicator(canvas, {CurrencyPanels::Jewel()});
  CurrencyPanels::SelectIndicator(display, {gold});
  EXPECT_TRUE(gold->button->IsActive());
  CurrencyPanels::RestoreSelection(display);
  EXPECT_FALSE(gold->button->IsActive());
  CurrencyPanels::RestoreSelection(canvas);
  EXPECT_TRUE(gold->button->IsActive());
  CurrencyPanels::BlockSelection(7);
  EXPECT_FALSE(gold->button->IsActive());
}

TEST_F(Purse, EndsAFlightOnceWhetherItLandsOrIsCut) {
  int ends = 0;
  gold->StartFlyEffect(
      100, Vector2{0, 0}, false, [&] { ends++; }, false, true);
  DataManager::instance->AddMoney(100, true);
  // The balance is already 150, but the indicator keeps the old amount until the coins have
  // landed.
  EXPECT_EQ(gold->CurrencyAmount(), 50);
  Wait(2.3f);
  EXPECT_EQ(gold->CurrencyAmount(), 150);
  EXPECT_EQ(ends, 1);

  gold->StartFlyEffect(
      100, Vector2{0, 0}, false, [&] { ends++; }, false, true);
  Wait(0.5f);
  // Cuts the flight after half a second. Its end must still be reported, once, and the automatic
  // refresh given back, or the indicator would stay at an old amount.
  gold->object.SetActive(false);
  Wait(2);
  EXPECT_EQ(ends, 2);
  EXPECT_TRUE(gold->AutoRefresh());
  EXPECT_FALSE(gold->IsFlyingEffectPlaying());
}

TEST_F(Purse, ShowsAllThatFlightsHaveBroughtWhichOverlap) {
  for (int holder : {1, 2}) {
    // Each flight holds the refresh under its own number, so the first landing cannot release the
    // hold of the second. Both together bring 50 to 250.
    gold->AutoRefreshDisabler().Activate(holder);
    DataManager::instance->AddMoney(100, true);
    // The holder is captured by value because the callback runs after this turn of the loop has
    // ended.
    gold->StartFlyEffect(100, Vector2{0, 0}, true, [&, holder] { gold->AutoRefreshDisabler().TryDeactivate(holder); });
    Wait(0.3f);
  }
  Wait(2.3f);
  EXPECT_EQ(gold->CurrencyAmount(), 250);
}
}  // namespace
