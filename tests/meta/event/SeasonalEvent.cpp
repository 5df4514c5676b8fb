/*
 * Exercises the seasonal event through the models that GameEventsManager hands out: levels,
 * presents, artifacts and purchases. Winning event levels makes presents available, opening them
 * pays gold and artifacts, and gold buys more artifacts. The managers are copied from templates
 * before each test, since the static accessors reach the models through them. The last test takes
 * the whole state through a save container.
 */
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/meta/progression/event/EventsSaveGameContainer.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "tests/services/ServicesTest.h"

namespace SeasonalEventTests {
using namespace Logic::Global::GameEvents;
using Logic::Global::DataManager;

class SeasonalEvent : public ServicesTest {
 protected:
  // The managers are created after the base set-up and get a moment of play to start before a test
  // asks for their models.
  void SetUp() override {
    ServicesTest::SetUp();
    for (const char* manager : {"GameData", "Data/Currencies", "Data/GameEventsManager"})
      Copy(*Content::LoadTemplate(std::string("Managers/") + manager));
    Play(0.1f);
  }
  static GameEventPresentsModel& Presents() { return *GameEventsManager::PresentsModel(); }
  static GameEventArtifactsModel& Artifacts() { return *GameEventsManager::ArtifacsModel(); }
  // Levels are counted from one here and from zero in the model; a win is stored with three stars.
  static void Win(int level) { GameEventsManager::LevelsModel()->SetLevelStatistic(level - 1, 3); }
  static int Gold() { return GameCurrencyManager::Instance().GetCurrencyCount(Model::CurrencyType::Gold); }
};

TEST_F(SeasonalEvent, TakesOnlyAPlainDayForADate) {
  // A day that doesn't exist, a date with a time and another order of fields all fall back to the
  // default end, 5 January 2022. That day is past, so the time left is negative.
  for (const char* wrong : {"2021-12-32", "2021-12-30 10:00", "12/30/2021"}) {
    GameEventModel event;
    event.expirationDateStr = wrong;
    ExpectError("Error parsing expiration date event. Changing to default");
    event.Initialize();
    EXPECT_EQ(event.GetBeginDate(), DateTime(2020, 12, 19));
    EXPECT_EQ(event.GetExpirationDate(), DateTime(2022, 1, 5)) << wrong;
    EXPECT_LT(event.GetTimeToFinish(), TimeSpan());
  }
}

TEST_F(SeasonalEvent, KeepsArtifactsWithinTheirLimits) {
  // Spending from an empty stock leaves it at 0. Adding INT_MAX to 998 would overflow a plain int
  // sum, so the 999 limit has to hold without relying on that sum.
  Artifacts().UseArtifacts(1);
  EXPECT_EQ(Artifacts().GetAmountArtifacts(), 0);
  Artifacts().SetArtifacts(998);
  Artifacts().AddArtifacts(INT_MAX);
  EXPECT_EQ(Artifacts().GetAmountArtifacts(), 999);
}

TEST_F(SeasonalEvent, SellsArtifactsDownToTheLastCoin) {
  GameEventIngamePurchasesModel& offers = *GameEventsManager::IngamePurchasesModel();
  // Adds just the difference between the price and the gold in hand, so the first purchase leaves
  // 0 and the second has to be refused.
  DataManager::instance->AddMoney(offers["artifacts_1"]->purchaseCost - Gold(), false);
  EXPECT_TRUE(offers.BuyArtifacts("artifacts_1"));
  EXPECT_FALSE(offers.BuyArtifacts("artifacts_1"));
  EXPECT_EQ(Gold(), 0);
  EXPECT_EQ(Artifacts().GetAmountArtifacts(), 1);
}

TEST_F(SeasonalEvent, OpensAPresentWithTheRewardsOfThePlayersProgress) {
  EXPECT_EQ(Presents().GetPresentStatus(0), PresentStatus::Closed);
  // The win makes present 0 available. With no reward for level 10000 the opening fails, and the
  // present must stay available for another try.
  Win(2);
  DataManager::instance->LastOpenedLevel = 10'000;  // beyond every pack: it must not be lost
  ExpectError("[EVENT] Reward not found for 10000");
  EXPECT_FALSE(Presents().OpenPresent(0));
  EXPECT_EQ(Presents().GetPresentStatus(0), PresentStatus::Available);

  DataManager::instance->LastOpenedLevel = 40;
  int before = Gold();
  EXPECT_TRUE(Presents().OpenPresent(0));
  EXPECT_GE(Gold() - before, 1000);
  EXPECT_EQ(Artifacts().GetAmountArtifacts(), 1);
  // Initializing again shows that the opened state was stored and not just held in memory.
  Presents().Initialize();
  EXPECT_EQ(Presents().GetPresentStatus(0), PresentStatus::Opened);
}

TEST_F(SeasonalEvent, ForgetsADrawnProjectileButNotAChosenOne) {
  for (bool isChosen : {false, true}) {
    PresentRewardModel reward;
    reward.isCustomProjectyleType = isChosen;
    reward.projectileType = ProjectileType::Stone;
    reward.ResetTempData();
    EXPECT_EQ(reward.projectileType, isChosen ? ProjectileType::Stone : ProjectileType::None);
  }
}

TEST_F(SeasonalEvent, IsCompletedOnlyWithEveryPresentAndComesBackFromASavedGame) {
  Win(10);
  // Starts at 1 to leave present 0 closed, so that the event lacks exactly one present when it is
  // first asked.
  for (int id = 1; id < Presents().AmountPacks(); id++) Presents().SetPresentIsOpened(id, true);
  EXPECT_FALSE(GameEventsManager::IsEventCompleted());
  Presents().SetPresentIsOpened(0, true);

  ChristmasEventSaveGameContainer save;
  save.CollectData();
  // The level results are cleared after they were collected, so completion can only come back
  // through the container. Both models are initialized again to take up the restored values.
  GameEventsManager::LevelsModel()->ClearData();
  save.OverwriteData();
  GameEventsManager::LevelsModel()->Initialize();
  Presents().Initialize();
  EXPECT_TRUE(GameEventsManager::IsEventCompleted());
  EXPECT_FALSE(Saved::Has("Christmas2021_DirigableFirstShow"));
}
}  // namespace SeasonalEventTests
