/*
 * Checks the working parts of the level screen: the queue of windows at the start, timers, the
 * tower's special slot, the gold counters and the offer to continue. Each test acts through events
 * or the managers and reads the result off the display. Gold has to be entered both in the level's
 * statistics and in the player's balance, since the panels work out their figures from the two.
 */
#include "game/core/events/EventManager.h"
#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/level/coins/UIOneLevelCoinsPanel.h"
#include "game/ui/level/slots/ControlTimer.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "tests/ui/level/LevelUiTest.h"

using LevelControls = LevelUiTest;

TEST_F(LevelControls, OnlyTheFirstDueWindowOfTheStartOpens) {
  UI::MainLevel::MainLevelQueue queue;
  std::string heard;
  // The comma notes the question first and then returns the answer, so the text also shows that
  // the third entry is never asked.
  auto due = [&](bool answer) { return [&heard, answer] { return heard += "asked ", answer; }; };
  queue.Add(due(false), WindowHandler::Lost);
  queue.Add(
      due(true), WindowHandler::Pause, [&](AWindowBase&) { heard += "opened "; },
      [&](AWindowBase&) { heard += "closed"; });
  queue.Add(due(true), WindowHandler::Lost);
  EXPECT_TRUE(queue.TryOpenAny());
  Wait(1.5f);
  Click("Resume");
  Wait(1);
  EXPECT_EQ(heard, "asked asked opened closed");
}

// At scale 0 the sweep stands still. At 0.25 in slow motion it runs by real time: one of its two
// seconds fills half, where scaled time would give an eighth.
TEST_F(LevelControls, TimersKeepRealSpeedInSlowMotionAndOutlastAStop) {
  Ref<Image> overlay = display->progressBar;
  InitController::instance->isSlowmotionActive = true;
  Time::scale = 0;
  Wait(0.1f);
  RoutineHandle timer = display->StartRoutine(ControlTimer::Sweep(overlay, 1, 2));
  Wait(1);
  EXPECT_EQ(overlay->fill, 0);
  Time::scale = 0.25f;
  Wait(1);
  EXPECT_NEAR(overlay->fill, 0.5f, 0.02f);
  Wait(1.1f);
  EXPECT_FALSE(timer);
  Time::scale = 1;
}

TEST_F(LevelControls, ADestroyedTowerSpecialAnswersOnlyAfterItsRepair) {
  Ref<LevelScene_TowerSpecialControlSlot> slot = display->towerSpecialWeaponSlot;
  EXPECT_FALSE(slot->object.IsActive()) << "the tower has none";
  slot->object.SetActive(true);
  EventManager::destroyTowerSpecial(0);
  // The repair of another tower must not wake this slot.
  EventManager::repairedTowerSpecial(1);
  slot->ActivateSlot();
  EXPECT_FALSE(Saved::Has("TowerWeaponSpecialSlot"));
  EventManager::repairedTowerSpecial(0);
  slot->ActivateSlot();
  EXPECT_TRUE(Saved::Has("TowerWeaponSpecialSlot"));
}

// Spending takes the old balance first. With 100 old and 50 earned, paying 120 empties the counter
// and takes 20 from the level's gold, leaving 30; 10 more then make 40, while the counter stays at
// 0.
TEST_F(LevelControls, GoldSpentBeyondTheOldBalanceComesOffTheLevels) {
  Copy(Content::LoadTemplate("UI/Level/CurrencyPanels"));
  Ref earned = CurrencyPanels::Gold()->Get<UICanvas::Window::UIOneLevelCoinsPanel>();
  earned->GameStarted();
  DataManager::instance->AddMoney(100, false);
  struct {
    int earns, spends, counter;
    const char* ofLevel;
  } steps[] = {{50, 0, 100, "50"}, {0, 120, 0, "30"}, {10, 0, 0, "40"}};
  for (auto [earns, spends, counter, ofLevel] : steps) {
    Statistics().SetCoinsValueInLevel(Statistics().CoinsValueInLevel() + earns);
    if (earns) DataManager::instance->AddMoney(earns, false);
    if (spends) DataManager::instance->CheckoutMoney(spends);
    Wait(0.1f);
    EXPECT_EQ(CurrencyPanels::Gold()->CurrencyAmount(), counter);
    EXPECT_EQ(earned->label->text, ofLevel);
  }
}

TEST_F(LevelControls, AFullPurseStaysFullWhileTheWinCounts) {
  Copy(Content::LoadTemplate("UI/Level/CurrencyPanels"));
  Ref earned = CurrencyPanels::Gold()->Get<UICanvas::Window::UIOneLevelCoinsPanel>();
  earned->GameStarted();
  // One coin more would overflow an int and turn negative, which the lower bound at the end would
  // catch.
  DataManager::instance->AddMoney(INT_MAX, false);
  Wait(0.1f);
  CurrencyPanels::Gold()->SetAutoRefresh(false);
  earned->SetCurrencyAmount(50);
  Wait(0.1f);
  EXPECT_GE(CurrencyPanels::Gold()->CurrencyAmount(), 2e9f);
}

// Of four enemies one is too few for the offer and two are just enough. After ContinueGame the
// same two no longer help, as the offer has been used.
TEST_F(LevelControls, ALossOffersOneContinueToWhoHasFelledHalf) {
  auto loseAndSeeOffer = [this] {
    display->EndGame(false);
    Wait(2.8f);
    return Window() != "Lost";
  };
  display->InitProgressBar(4);
  Statistics().enemiesKilledInLevel = 1;
  EXPECT_FALSE(loseAndSeeOffer());

  EnterLevel();
  display->InitProgressBar(4);
  Statistics().enemiesKilledInLevel = 2;
  EXPECT_TRUE(loseAndSeeOffer());
  Destroy(Ref<SceneObject>(WindowManager::Utility::TopmostWindow()->object));
  Wait(0.5f);
  display->ContinueGame();
  EXPECT_FALSE(loseAndSeeOffer());
}
