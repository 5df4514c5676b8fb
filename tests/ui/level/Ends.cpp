/*
 * Checks what the end of a level pays, saves and leads to, for wins, losses, secret and bonus
 * levels, and for the offer to go on. Each test sets the level's statistics, opens the window of
 * the end and compares the player's balance before and after. A campaign level's own gold is paid
 * while it runs, so the windows may add only stars, doublings and adverts on top of it. Several
 * tests leave at different moments, because a payment still under way must be neither lost nor
 * made twice.
 */
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/meta/progression/WinStarsManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "game/ui/level/windows/UILevelModeContinuationPropose.h"
#include "game/ui/level/windows/UILostWindow.h"
#include "game/ui/level/windows/UIWinWindow.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "tests/ui/level/LevelUiTest.h"

namespace {
class LevelEnd : public LevelUiTest {
 protected:
  // The window is there, and has just begun to open.
  void Win(int accuracy, int gold) {
    // With 100 shells the number of hits is also the accuracy in percent.
    Statistics().numberOfShellsInLevel = 100;
    Statistics().amountHitWithWeapon = accuracy;
    Statistics().SetCoinsValueInLevel(gold);
    WindowManager::CreateWindowImmediate(WindowHandler::Win);
    Wait(0.2f);
    window = FindAny<UICanvas::Window::UIWinWindow>();
  }
  // A star counts as shown once something has been put below its place.
  int StarsShown() const {
    return static_cast<int>(std::count_if(window->stars.begin(), window->stars.end(),
                                          [](const auto& star) { return star->transform.ChildCount() > 0; }));
  }
  Ref<UICanvas::Window::UIWinWindow> window;
};

// The first win of the day is raised to the least gold: 500 - 120 = 380. The other rewards fit 15
// % for each star from 100 gold on and 10 % below that, rounded: 120 gold with one star give 18,
// 99 with two give 20, and 100 with three give 45.
TEST_F(LevelEnd, GivesStarsForAccuracyAndGoldForStars) {
  std::string weapon = WeaponDataLoader::Instance().GetSelectedCatapultName();
  int two = WinStarsManager::Instance().GetPercentageByCurrentWeapon(weapon, 2);
  int three = WinStarsManager::Instance().GetPercentageByCurrentWeapon(weapon, 3);
  struct {
    int accuracy, gold;
    OptionalField<int> leastGold;
    int stars, reward;
  } wins[] = {{two - 1, 120, {500, true}, 1, 380},  // the first win of this day
              {0, 120, {500, true}, 1, 18},
              {two, 99, {}, 2, 20},
              {three - 1, 100, {}, 2, 30},
              {three, 99, {}, 3, 30},
              {100, 100, {}, 3, 45}};
  for (const auto& [accuracy, gold, leastGold, stars, reward] : wins) {
    data->MinGoldForLevel = leastGold;
    int before = Money();
    Win(accuracy, gold);
    Wait(1.7f);
    EXPECT_EQ(Money(), before) << "first the stars, then their gold";
    Wait(3.3f);
    EXPECT_EQ(StarsShown(), stars) << accuracy << " %";
    EXPECT_EQ(DataManager::instance->GetLevelStatistics(0), stars) << accuracy << " %";
    EXPECT_EQ(Money() - before, reward) << accuracy << " %, " << gold << " gold";
    // The window shows the level's gold and the reward together, while the balance grows by the
    // reward alone.
    EXPECT_EQ(window->coinsAmount->text, std::to_string(gold + reward));
    window->Close();
    Wait(0.6f);
  }
}

// The moments lie before, during and after the payment for the stars. Leaving early must pay the
// rest at once, and further taps must neither pay again nor skip a day.
TEST_F(LevelEnd, PaysOnceHoweverLongThePlayerWaitsAndOpensTheNextDay) {
  for (float seconds : {0.5f, 1.6f, 3.0f, 6.0f}) {
    InitController::instance->LevelSelected(0);
    int before = Money();
    Win(100, 100);
    Wait(seconds);
    for (int tap = 0; tap < 3; tap++) Click("Next");
    EXPECT_EQ(Money() - before, 45) << "after " << seconds << " s";
    EXPECT_EQ(InitController::instance->GetLevelIndex(), 1) << "two taps are no two days";
    EXPECT_EQ(LoadingScreen::instance->SceneName(), "LevelScene");
    EXPECT_EQ(Saved::GetInt("LastOpenedLevel"), 1);
    // A payment that was still running when the player left would show up now.
    Wait(0.2f);
    EXPECT_EQ(Money() - before, 45) << "after " << seconds << " s";
    // Starts afresh for the next moment. The calls stay in pairs, because the framework runs SetUp
    // before the test and TearDown after it.
    TearDown();
    SetUp();
  }
}

TEST_F(LevelEnd, LeadsToTheMapAfterTheLastDay) {
  // Levels count from 0, so this is the last one allowed and has no next day.
  InitController::instance->LevelSelected(DataManager::instance->allowedLevelCount - 1);
  Win(0, 0);
  Wait(5);
  window->Back();
  Wait(0.6f);
  EXPECT_EQ(LoadingScreen::instance->SceneName(), "MapScene");
}

// Trying again and going home both keep the chosen level and pay nothing more.
TEST_F(LevelEnd, LetsALostDayBeTriedAgainOrLeft) {
  struct {
    const char* button;
    const char* scene;
  } ways[] = {{"Again", "LevelScene"}, {"Home", "MainScene"}};
  for (auto [button, scene] : ways) {
    InitController::instance->LevelSelected(1);
    Statistics().SetCoinsValueInLevel(40);
    int before = Money();
    WindowManager::CreateWindowImmediate(WindowHandler::Lost);
    Wait(2);
    EXPECT_FALSE(PauseStack::IsGamePaused());
    Click(button);
    Wait(0.6f);
    EXPECT_EQ(LoadingScreen::instance->SceneName(), scene);
    EXPECT_EQ(InitController::instance->GetLevelIndex(), 1);
    EXPECT_EQ(Money(), before) << "the level's gold was paid while it ran";
    TearDown();
    SetUp();
  }
}

TEST_F(LevelEnd, DoublesWhatIsOwnedAndOnceMoreForOneAdvert) {
  DataManager::instance->SetMoneyDoubling(1);
  int before = Money();
  Win(100, 100);
  Wait(7);
  EXPECT_EQ(Money() - before, 190) << "twice 145, less the 100 that the level has paid";
  // The advert adds the doubled 290 once more, and the second call must change nothing. The window
  // then shows 580: the 100 already paid and the 480 added here.
  window->AdRewarded();
  window->AdRewarded();
  Wait(1);
  EXPECT_EQ(Money() - before, 190 + 290);
  EXPECT_EQ(window->coinsAmount->text, "580");
  EXPECT_EQ(Statistics().CoinsAmountForX2, 145 + 290) << "the rows of the gold's account add up to its total";
}

TEST_F(LevelEnd, DoublesAsMuchForWhoLeavesEarly) {
  for (float seconds : {0.5f, 3.0f, 7.0f}) {
    DataManager::instance->SetMoneyDoubling(1);
    InitController::instance->LevelSelected(0);
    int before = Money();
    Win(100, 100);
    Wait(seconds);
    Click("Next");
    EXPECT_EQ(Money() - before, 190) << "after " << seconds << " s";
    TearDown();
    SetUp();
  }
}

// The level has already paid its 40, so the doubling adds another 40. The window may be left
// before, during or after the count, and the sum must be the same.
TEST_F(LevelEnd, PaysTheDoublingOfALossOnceHoweverSoonItIsLeft) {
  for (float seconds : {0.3f, 0.9f, 3.0f}) {
    DataManager::instance->SetMoneyDoubling(1);
    Statistics().SetCoinsValueInLevel(40);
    int before = Money();
    WindowManager::CreateWindowImmediate(WindowHandler::Lost);
    Wait(seconds);
    Click("Again");
    Wait(0.45f);
    EXPECT_EQ(Money() - before, 40) << "after " << seconds << " s";
    TearDown();
    SetUp();
  }
}

// The gold of a secret level isn't paid while it runs, so the window owes the full 42 and the
// advert another 42. At 0 s the advert comes before the first payment can have finished, and
// neither may swallow the other.
TEST_F(LevelEnd, PaysTheGoldOfASecretLevelAndOnceMoreForAnAdvert) {
  for (float seconds : {0.0f, 5.0f}) {
    InitController::instance->levelType = LevelType::Secret;
    int before = Money();
    Statistics().earnedGoldInSecretLevel = 42;
    Win(100, 42);
    Wait(seconds);
    window->OnButtonClickMultiplierMoney();
    window->AdRewarded();
    Wait(1);
    EXPECT_EQ(Money() - before, 84) << "after " << seconds << " s";
    EXPECT_EQ(window->coinsAmount->text, "84");
    TearDown();
    SetUp();
  }
}

// Even with doubling owned, nothing is due here, and the amount is hidden instead of showing a 0.
TEST_F(LevelEnd, PaysNothingForALostSecretLevelAndShowsNoGold) {
  InitController::instance->levelType = LevelType::Secret;
  DataManager::instance->SetMoneyDoubling(1);
  Statistics().SetCoinsValueInLevel(40);
  int before = Money();
  WindowManager::CreateWindowImmediate(WindowHandler::Lost);
  Wait(3);
  EXPECT_EQ(Money(), before);
  EXPECT_FALSE(FindAny<UICanvas::Window::UILostWindow>()->coinsAmountText->object.IsActive());
}

// The bonus level goes from one star to three in its own statistics, while campaign level 0, which
// has the same index, must stay without any.
TEST_F(LevelEnd, LeadsFromABonusLevelBackAndNotIntoTheCampaign) {
  InitController::instance->BonusLevelSelected(0);
  DataManager::instance->SetBonusLevelStatistic(0, 1);
  Win(100, 100);
  Wait(5);
  Click("Next");
  Wait(0.6f);
  EXPECT_EQ(LoadingScreen::instance->SceneName(), "MainScene");
  EXPECT_EQ(DataManager::instance->GetBonusLevelStatistics(0), 3);
  EXPECT_EQ(DataManager::instance->GetLevelStatistics(0), 0);
}

// Going on costs 20 jewels: 50 leave 30, and 19 are too few and stay untouched. The callbacks
// append to the text instead of setting it, so a second answer from the extra taps would show as a
// doubled word.
TEST_F(LevelEnd, TakesTheFirstAnswerToTheOfferToGoOnAsFinal) {
  constexpr auto jewel = Model::CurrencyType::Jewel;
  Ref<LevelModeContinuationSettings> terms = new LevelModeContinuationSettings;
  Content::Adopt(*terms, "Data/TermsOfATest");
  struct {
    int jewels, left;
    std::string outcome;
  } players[] = {{50, 30, "applied"}, {19, 19, "discarded"}};
  for (const auto& player : players) {
    GameCurrencyManager::Instance().OverrideCurrency(jewel, player.jewels);
    std::string outcome;
    WindowManager::CreateWindowImmediate(
        WindowHandler::LevelModeContinuationPropose, [&](UILevelModeContinuationPropose& offer) {
          offer.Initialize(
              terms, false, [&] { outcome += "applied"; }, [&] { outcome += "discarded"; });
        });
    Wait(1.5f);
    Click("Pay");
    Click("Pay");
    FindAny<UILevelModeContinuationPropose>()->Back();
    FindAny<UILevelModeContinuationPropose>()->Back();
    Wait(1.5f);
    EXPECT_EQ(outcome, player.outcome);
    EXPECT_EQ(GameCurrencyManager::Instance().GetCurrencyCount(jewel), player.left);
  }
}

// Finished tank levels bring notices, but outside the tank scene they are held back, and closing a
// window there must not use them up. In the tank scene WindowClosed(true) keeps them and
// WindowClosed(false) clears them.
TEST_F(LevelEnd, KeepsTheNoticesOfTankGoodsForTheTanksOwnScene) {
  auto& notices = Logic::Additional::ShopUnlockMessageManager::Instance();
  Wait(1.1f);
  EXPECT_TRUE(notices.GetItems().empty());
  auto levels = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  for (int level = 0; level < levels->AmountLevels(); level++) levels->LevelCompleted(level, 1);
  ASSERT_FALSE(notices.GetItems().empty());
  EXPECT_FALSE(notices.HasItemsToShow());
  notices.WindowClosed(false);

  Scenes::MakeEmpty("TankMode");
  notices.WindowClosed(true);
  EXPECT_TRUE(notices.HasItemsToShow());
  notices.WindowClosed(false);
  EXPECT_TRUE(notices.GetItems().empty());
}
}  // namespace
