/*
 * Checks how gold, levels and settings are saved, announced to listeners and recovered from saves
 * with impossible values. The managers are a copy of the game's own template, working on a saved
 * game in a temporary folder; Restart replaces them and opens the folder again, so later reads
 * show what was really saved. The event manager is created apart from them and lives through a
 * Restart, and the listeners note what it sends in variables at file scope.
 */
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

using Logic::Global::DataManager;
using Logic::Global::PlayerTowerManager;

namespace {
// The listeners are plain functions without a fixture to write to, so what they hear is kept here.
std::vector<std::pair<GameTaskType, int>> progress;
std::vector<int> levelsWonFirst;
int currencyChanges, coinRefreshes;
void OnTaskProgress(const Hashtable& message) {
  progress.emplace_back(message.Get<GameTaskType>("task"), message.Get<int>("value"));
}
void OnLevelCompleted(int index, bool) { levelsWonFirst.push_back(index); }
void OnCurrencyChanged(const Hashtable&) { currencyChanges++; }
void OnCoinRefresh() { coinRefreshes++; }

class ProgressTest : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    Saved::Open(folder.path);
    SceneObject::Create("Events").Add<EventManager>();
    EventManager::AddListener(GameEventType::ON_TASK_PROGRESS, &OnTaskProgress);
    EventManager::AddListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, &OnCurrencyChanged);
    EventManager::levelCompleted.Add(&OnLevelCompleted);
    EventManager::moneyValueChanged.Add(&OnCoinRefresh);
    // These variables outlive a test, so what the one before left behind has to go. Anything sent
    // during Start would still be counted.
    progress.clear();
    levelsWonFirst.clear();
    currencyChanges = coinRefreshes = 0;
    Start();
  }
  void TearDown() override {
    // Both events are static and outlast the scene, so without this the next SetUp would add the
    // same listener a second time.
    EventManager::levelCompleted.Remove(&OnLevelCompleted);
    EventManager::moneyValueChanged.Remove(&OnCoinRefresh);
    Quit();
    Destroy(Ref<SceneObject>(EventManager::instance->object));
    Loop::Frame(1 / 60.0f);
  }

  void Start() {
    game = Copy(Content::LoadTemplate("Managers/GameData"));
    // Set before the frame in which the managers load, because the levels are counted by it: 90
    // allows the indices 0 to 89.
    game->Get<DataManager>()->allowedLevelCount = 90;
    Loop::Frame(1 / 60.0f);
  }
  void Quit() {
    Destroy(game);
    Loop::Frame(1 / 60.0f);
  }
  void Restart() {
    Quit();
    Saved::Open(folder.path);
    Start();
  }
  DataManager& Player() { return *DataManager::instance; }

  TemporaryFolder folder;
  Ref<SceneObject> game;
};

TEST_F(ProgressTest, BeginsWithDefaultsAndSavesThem) {
  struct {
    const char* key;
    int value;
  } defaults[] = {{"PlayerMoney", 0},       {"MoneyDoubling", 0},          {"OldX2User", 0},
                  {"PlayerControlHand", 1}, {"PlayerControlInversion", 0}, {"LastOpenedLevel", 0},
                  {"AimingEnabled", 1},     {"NotificationEnabled", 1},    {"SelectedWeapon", 0},
                  {"weapon_can_0", 1},      {"weapon_buy_0", 1},           {"weapon_upgrade_0", 0},
                  {"LevelScore_89", 0},     {"BonusLevelScore_8", 0},      {"SelectedTower", 0},
                  {"tower_upgrade0", 0}};
  for (auto [key, value] : defaults) {
    // A missing key and a saved default can look alike through a getter, so the key itself is
    // looked for as well.
    EXPECT_TRUE(Saved::Has(key)) << key;
    EXPECT_EQ(Saved::GetInt(key, -1), value) << key;
  }
  EXPECT_FALSE(Saved::Has("LevelScore_90"));
  // Sound is on without being written at the first start.
  EXPECT_FALSE(Saved::Has("SoundState"));
  EXPECT_TRUE(Player().GetSoundsState());
  EXPECT_FALSE(Player().GetMusicState());
  EXPECT_TRUE(Player().IsLeftHandControl());
}

TEST_F(ProgressTest, IsKeptOverARestart) {
  Player().AddMoney(120, true);
  Player().CheckoutMoney(20);
  Player().LevelCompleted(0, 2);
  // This call and the next take no value: each flips a setting that starts at 1.
  Player().SetAimingSetting();
  Player().ChangeControlHand();
  Player().SaveMusicState(true);
  Restart();
  EXPECT_EQ(Player().GetPlayerMoney(), 100);
  EXPECT_EQ(Player().GetLastLevel(), 1);
  EXPECT_EQ(Player().GetLevelStatistics(0), 2);
  EXPECT_EQ(Player().GetAimingSettings(), 0);
  EXPECT_FALSE(Player().IsLeftHandControl());
  Scenes::MakeEmpty("TankMode");
  EXPECT_TRUE(Player().IsLeftHandControl()) << "tank mode has no other layout";
  EXPECT_TRUE(Player().GetMusicState());
}

TEST_F(ProgressTest, IgnoresSavedValuesThatCannotBe) {
  ExpectError("control Inversion");
  ExpectError("negative money");
  ExpectError("blocked level");
  ExpectError("Wrong weapon index");
  // Several values are just one step too far: the last level is 89, a level has at most 3 stars,
  // and inversion is 0 or 1.
  struct {
    const char* key;
    int value;
  } wrong[] = {{"PlayerMoney", -5},    {"LastOpenedLevel", 90},       {"weapon_upgrade_0", 5}, {"LevelScore_3", 4},
               {"SelectedWeapon", 70}, {"PlayerControlInversion", 2}, {"SelectedTower", -1}};
  for (auto [key, value] : wrong) Saved::SetInt(key, value);
  Restart();
  EXPECT_EQ(Player().GetPlayerMoney(), 0);
  EXPECT_EQ(Player().GetLastLevel(), 0);
  // An upgrade out of range goes back to 0, not to the highest one there is.
  EXPECT_EQ(Player().GetWeaponUpgrade(0), 0);
  EXPECT_EQ(Player().GetLevelStatistics(3), 0);
  EXPECT_EQ(Player().GetSelectedCatapult(), 0);
  EXPECT_FALSE(Player().IsInversionEnabled());
  EXPECT_EQ(PlayerTowerManager::instance->GetCurrentPlayerTower(), "Prefabs/Castles/StoneTower");
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), -5) << "what was saved is not touched";
}

TEST_F(ProgressTest, FallsBackFromValuesOfAnotherTypeAndKeepsTheRest) {
  ExpectError("Cannot load");
  ExpectError("Cannot read weapon");
  Player().AddMoney(50, false);
  // Text under keys that are read as numbers.
  for (const char* key : {"PlayerControlHand", "AimingEnabled", "weapon_buy_0"}) Saved::SetText(key, "yes");
  Restart();
  EXPECT_EQ(Player().GetControlHand(), 1);
  // Aiming falls back to 0 although a new game starts with 1, while the hand and the first weapon
  // get their starting values. The gold shows that one unreadable key does not spoil the others.
  EXPECT_EQ(Player().GetAimingSettings(), 0);
  EXPECT_EQ(Player().GetWeaponIsBought(0), 1);
  EXPECT_EQ(Player().GetPlayerMoney(), 50);
  EXPECT_EQ(Saved::GetText("AimingEnabled"), "yes");
}

TEST_F(ProgressTest, BonusLevelsOpenNoDayAndCompleteASeasonWithTheNinth) {
  // A season has nine bonus levels, so 0 to 8 belong to summer and 9 to 17 to autumn. Eight wins
  // are one short; the next loop adds the ninth and three of autumn.
  for (int i = 0; i < 8; i++) EXPECT_TRUE(Player().BonusLevelCompleted(i, 1));
  EXPECT_FALSE(Player().IsAllSeasonBonusDaysCompleted(GameSeason::Summer));
  for (int i = 8; i < 12; i++) Player().BonusLevelCompleted(i, 2);
  // A level already won returns false, and its two stars are not lowered to one.
  EXPECT_FALSE(Player().BonusLevelCompleted(8, 1));
  Restart();
  EXPECT_TRUE(Player().IsAllSeasonBonusDaysCompleted(GameSeason::Summer));
  EXPECT_FALSE(Player().IsAllSeasonBonusDaysCompleted(GameSeason::Autumn)) << "it has only three of nine";
  EXPECT_EQ(Player().GetBonusLevelStatistics(8), 2);
  EXPECT_EQ(Player().GetLastLevel(), 0);
}

TEST_F(ProgressTest, RestoresASavedGameAsFarAsItCanBe) {
  ExpectError("Cannot set control hand");
  Player().AddMoney(50, false);
  Player().BuyMoneyDoubling();
  for (int level : {0, 1, 2}) Player().LevelCompleted(level, 3);
  // The 5 is no control hand: it is reported and the hand stays at 1, while the 700 gold is still
  // taken over.
  Player().OverwriteMainData(700, 0, 0, 5, 0, 2, 1);
  // Levels 0 to 2 had three stars each. Afterwards the sum is 2: level 0 takes its 2, the 9 is
  // more than a level can have, and the old stars no longer count. The last level also goes down,
  // from 3 to 1.
  Player().OverwriteLevelData(1, {2, 9}, {});
  Restart();
  EXPECT_EQ(Player().GetPlayerMoney(), 700);
  EXPECT_EQ(Player().GetControlHand(), 1);
  EXPECT_TRUE(Player().IsInversionEnabled());
  EXPECT_TRUE(Player().MoneyDoublingActive());
  EXPECT_EQ(Player().GetStarsValue(), 2);
  EXPECT_EQ(Player().GetLastLevel(), 1);
}

TEST_F(ProgressTest, NeverSpendsGoldThatIsNotThere) {
  ExpectError("Cannot checkout money");
  ExpectError("negative money");
  Player().AddMoney(10, false);
  EXPECT_EQ(currencyChanges, 1);
  // The false in AddMoney kept the coin display from being told; the change of the amount was
  // announced all the same.
  EXPECT_EQ(coinRefreshes, 0);
  // A refused call, here and in the next two lines, leaves the amount alone and sends no event.
  Player().CheckoutMoney(11);
  Player().CheckoutMoney(-1);
  Player().AddMoney(-1, true);
  EXPECT_EQ(Player().GetPlayerMoney(), 10);
  EXPECT_EQ(currencyChanges, 1);
  Player().CheckoutMoney(10);
  EXPECT_EQ(Player().GetPlayerMoney(), 0);
  EXPECT_EQ(coinRefreshes, 1);
  // Twice this sum is 4,000,000,000, more than an int can hold, so the amount stops at the largest
  // int instead of turning negative.
  Player().AddMoney(2'000'000'000, false);
  Player().AddMoney(2'000'000'000, false);
  EXPECT_EQ(Player().GetPlayerMoney(), 2'147'483'647);
}

TEST_F(ProgressTest, OpensTheNextLevelAtTheFirstWinAndKeepsTheBestStars) {
  using Told = decltype(progress);
  EXPECT_FALSE(Player().IsLevelAvailable(1));
  EXPECT_TRUE(Player().LevelCompleted(0, 2));
  EXPECT_TRUE(Player().IsLevelAvailable(1));
  // The order counts too: stars first, then the win, then the new level.
  EXPECT_EQ(
      progress,
      (Told{{GameTaskType::StarCollect, 2}, {GameTaskType::LevelComplete, 1}, {GameTaskType::NewLevelComplete, 1}}));
  EXPECT_EQ(levelsWonFirst, std::vector<int>{0});

  progress.clear();
  // Three stars after two report only the one gained. The single star after that reports no star
  // at all, just another win.
  EXPECT_FALSE(Player().LevelCompleted(0, 3));
  EXPECT_FALSE(Player().LevelCompleted(0, 1));
  EXPECT_EQ(progress,
            (Told{{GameTaskType::StarCollect, 1}, {GameTaskType::LevelComplete, 1}, {GameTaskType::LevelComplete, 1}}));
  EXPECT_EQ(Player().GetLevelStatistics(0), 3);
  EXPECT_EQ(Player().GetStarsValue(), 3);
  EXPECT_EQ(Player().GetLastLevel(), 1);

  // Levels -1 and 90 do not exist. Level 1 is open, so it is the scores 4 and -1 that are refused
  // there.
  for (auto [index, score] : {std::pair{-1, 1}, {90, 1}, {1, 4}, {1, -1}})
    EXPECT_FALSE(Player().LevelCompleted(index, score));
  EXPECT_EQ(Player().GetLastLevel(), 1);
  Player().SetLastLevel(89);
  EXPECT_TRUE(Player().LevelCompleted(89, 1));
  // No level follows 89, so its first win counts as one but moves the progress no further.
  EXPECT_EQ(Player().GetLastLevel(), 89);
}
}  // namespace
