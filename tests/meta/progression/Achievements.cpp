#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/achievements/AchievementToNotRollOver.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/platform/StandIn.h"
#include "tests/ui/UiTest.h"

namespace {
class Achievements : public UiTest {
 protected:
  using enum AchievementType;
  using enum AchievementRegion;

  // Each test begins signed in with a working service; those about failure or a missing sign-in
  // change this themselves.
  void SetUp() override {
    UiTest::SetUp();
    Saved::SetInt("statplayservice", 1);
    Service().manner = StandIn::Manner::Works;
  }

  static Logic::Global::AchievementManager& Manager() { return Logic::Global::AchievementManager::Instance(); }
  static StandIn& Service() { return *StandIn::All().at("achievements"); }
  // Returns the first record that fits both type and region. The loop has no upper end, so ask
  // only for a pair that exists in the data.
  static int Find(AchievementType type, AchievementRegion region = AllGame) {
    for (int i = 0;; i++)
      if (auto record = Manager().GetSpecificData(i);
          record->achievementType == type && record->achievementRegion == region)
        return i;
  }
  // Builds the key from the kind of value and the index, such as "AchievementProgress_0".
  static int Stored(const std::string& what, int index) {
    return Saved::GetInt("Achievement" + what + "_" + std::to_string(index));
  }
};

TEST_F(Achievements, AOneRoundTargetMustBeReachedInOneLevel) {
  int inOneRound = Find(ProjectileMidairKill, OneRound), overAll = Find(ProjectileMidairKill);
  for (int level = 0; level < 2; level++) {
    // Starts a new level and drops what was counted in the last one. Two kills in each of two
    // levels make 4 over the whole game, but never more than 2 in one round.
    Manager().PrepareRoundData();
    Manager().AchievementProgress(ProjectileMidairKill, OneRound, 2);
  }
  EXPECT_EQ(Stored("Progress", inOneRound), 0);
  EXPECT_EQ(Stored("Progress", overAll), 4);
  // The third kill within the same level reaches the target. The report names OneRound, yet the
  // record for the whole game counted such reports too.
  Manager().AchievementProgress(ProjectileMidairKill, OneRound, 1);
  EXPECT_EQ(Stored("Achieved", inOneRound), 1);
  EXPECT_EQ(Manager().CheckForUntakenReward(), 1);
  EXPECT_EQ(Manager().GetAchievementListForWindow().front(), Manager().GetSpecificData(inOneRound));
}

TEST_F(Achievements, AReportRightAfterSigningInAddsToWhatWasStored) {
  // Written straight into storage, as if from an earlier session. The first report must add to
  // these 7 and not begin from zero.
  Saved::SetInt("AchievementProgress_0", 7);
  Manager().AchievementProgress(EnemyKill, OneRound, 1);
  EXPECT_EQ(Stored("Progress", 0), 8);
}

TEST_F(Achievements, NothingCountsWithoutTheServiceOrInATestDrive) {
  Saved::SetInt("statplayservice", 0);
  Manager().AchievementProgress(EnemyKill, OneRound, 1);
  Saved::SetInt("statplayservice", 1);
  // Signed in again by now, so only the test drive can be what keeps this report from counting.
  InitController::instance->levelType = LevelType::WeaponTestDrive;
  Manager().AchievementProgress(EnemyKill, OneRound, 1);
  EXPECT_EQ(Stored("Progress", 0), 0);
}

TEST_F(Achievements, OneThatTheServiceDidNotTakeIsSentAgain) {
  int index = Find(DoubleKill);
  // With the service failing, the achievement is still kept as achieved but not as sent, and that
  // pair of values is what makes a later attempt possible.
  Service().manner = StandIn::Manner::Fails;
  Manager().AchievementProgress(DoubleKill, OneRound, 1);
  Wait(0.5f);
  EXPECT_EQ(Stored("Achieved", index), 1);
  EXPECT_EQ(Stored("Sended", index), 0);

  Manager().MarkAchievementRecieved(index);
  Service().manner = StandIn::Manner::Works;
  // The service now claims record 0 as completed, so signing in works both ways: the unsent
  // achievement goes out and the foreign one comes in, already marked as received.
  Service().Set("completed", Manager().GetSpecificData(0)->achievementID);
  Manager().PlayerAuthentificatedAtServices();
  Wait(0.5f);
  EXPECT_EQ(Stored("Sended", index), 1);
  EXPECT_EQ(Stored("Achieved", 0), 1) << "earned elsewhere";
  EXPECT_EQ(Stored("Recieved", 0), 1) << "and paid there";
}

TEST_F(Achievements, ARestoredSaveTakesNoAchievementAway) {
  Manager().MarkAchievementCompleted(0);
  // The save says nothing of achievement 0 being achieved, though it is here. Its lists must be
  // merged with the stored values, not written over them.
  Manager().OverwriteAchievements({0, 1, 0}, {1, 0, 0}, {0, 0, 0}, {0, 0, 9}, {0, 0, 0});
  Wait(4);
  // Each value is a flag, so the sum is 3 only if all three are set.
  EXPECT_EQ(Stored("Achieved", 0) + Stored("Recieved", 0) + Stored("Achieved", 1), 3);
  EXPECT_EQ(Stored("Progress", 2), 9);
}

TEST_F(Achievements, WhoHasWonAllLevelsPerfectlyBeforeHeSignsInIsPaidForThem) {
  auto& levels = *Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  Saved::SetInt("statplayservice", 0);
  // Every level is won with three stars while signed out, so none of it is reported. Signing in
  // has to find the finished levels by itself.
  for (int level = 0; level < levels.AmountLevels(); level++) levels.LevelCompleted(level, 3);
  Saved::SetInt("statplayservice", 1);
  Manager().PlayerAuthentificatedAtServices();
  Wait(6);
  EXPECT_EQ(Stored("Achieved", Find(TM_PerfectLevelComplete)), 1);
}

TEST_F(Achievements, WhoHasBoughtEverythingBeforeHeSignsInIsPaidForItAtTheNextStart) {
  Saved::SetInt("statplayservice", 0);
  for (int i = 0; i < WeaponDataLoader::Instance().GetPlayerCatapultsCount(); i++)
    Logic::Global::DataManager::instance->BuyWeapon(i, false);
  auto& shields = Logic::Global::ShieldController::Instance();
  for (int i = 0; i < shields.GetTotalShieldCount(); i++) shields.BuyShield(i);
  Saved::SetInt("statplayservice", 1);
  // The purchases were made without the service, so the start has to look at what the player owns
  // and award it afterwards.
  Manager().OnStart();
  Wait(8);
  for (AchievementType type : {WeaponUnlock, DestroyShieldUnlock, ReflectShieldUnlock})
    EXPECT_EQ(Stored("Achieved", Find(type)), 1) << ToText(type);
}

TEST_F(Achievements, ARollOverEndsTheRow) {
  int index = Find(TM_NotRollOverWithTank);
  // The component gets its record before the static calls are made: one level completed adds 1,
  // and a roll-over sets the row back to 0.
  SceneObject::Create("Level").Add<AchievementToNotRollOver>().targetAchievement = Manager().GetSpecificData(index);
  AchievementToNotRollOver::LevelCompleted();
  EXPECT_EQ(Stored("Progress", index), 1);
  AchievementToNotRollOver::TankWasRolledOver();
  EXPECT_EQ(Stored("Progress", index), 0);
}
}  // namespace
