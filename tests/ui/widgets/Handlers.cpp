/*
 * Tries button operations of the level display: the reward for a video, the buttons that lead
 * elsewhere and the step to the next level. Results are read from the singletons which the
 * operations change.
 */
#include "game/core/scenes/LoadingScreen.h"
#include "game/services/saves/LoadgameManager.h"
#include "tests/ui/level/LevelUiTest.h"

namespace {
using SharedButtons = LevelUiTest;

TEST_F(SharedButtons, PayDoubleForAVideoAndNeverLessThanTwenty) {
  // The pay is twice the collected coins, but at least 20: 10 gives exactly 20, and 15 gives 30.
  for (auto [collected, paid] : {std::pair{0, 20}, {10, 20}, {15, 30}}) {
    DataManager::instance->SetPlayerMoney(0);
    Statistics().SetCoinsValueInLevel(collected);
    EXPECT_TRUE(CallOperation(*display, "OnButtonClickRewardVideo", {}));
    EXPECT_EQ(DataManager::instance->GetPlayerMoney(), paid);
  }
}

TEST_F(SharedButtons, LeadNowhereWhileASavedGameLoads) {
  LoadgameManager::IsLoadingScreenActive = true;
  for (const char* button : {"OnButtonClickShop", "OnButtonClickCampaign", "OnButtonClickSettings"})
    EXPECT_TRUE(CallOperation(*display, button, {}));
  // The flag is static and would otherwise stay set for later tests.
  LoadgameManager::IsLoadingScreenActive = false;
  EXPECT_FALSE(LoadingScreen::instance->IsLoading());
  EXPECT_FALSE(UIBase::IsWindowOpening());
}

TEST_F(SharedButtons, ChooseTheNextLevelUnlessItIsABonusLevel) {
  InitController& game = *InitController::instance;
  for (auto [type, chosen] : {std::pair{LevelType::Simpl, 1}, {LevelType::Bonus, 0}}) {
    game.LevelSelected(0);
    // Set after LevelSelected, so that the selection cannot overwrite it.
    game.levelType = type;
    display->OnButtonClickIncrementLevel();
    EXPECT_EQ(game.GetLevelIndex(), chosen);
  }
}
}  // namespace
