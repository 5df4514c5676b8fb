/*
 * Checks the services around a player's saved progress: reminder times, login tips, snapshots,
 * achievements, cover pictures and level updates. Each test builds its own objects, on the empty
 * game that the fixture provides where a service needs frames to pass. The level update test
 * starts the game several times over the same saved folder, because an update only shows its
 * effect in later runs.
 */
#include "game/services/notifications/NotificationHelper.h"
#include "game/services/saves/ServiceLoginTipData.h"
#include "game/services/saves/ios/ZELK_iCloudSaved.h"
#include "game/services/saves/snapshot/JSONSerializer.h"
#include "game/services/saves/snapshot/SavegameData.h"
#include "game/services/share/My_NativeShare.h"
#include "game/services/updates/LevelUpdateModule.h"
#include "runtime/graphics/Photo.h"
#include "runtime/storage/SaveFile.h"
#include "tests/services/ServicesTest.h"

using SavedGames = ServicesTest;

TEST_F(SavedGames, RemindersKeepOutOfTheNight) {
  auto at = [](int day, int hour, int minute, int second) { return DateTime(2030, 5, day, hour, minute, second); };
  // The early time moves to nine, keeps its minute and loses its seconds. The limit in the evening
  // lies within 21:00: 21:00:45 stays as it is, and 21:01:00 becomes 9:01 of the next day.
  for (auto [wanted, given] : {std::pair{at(1, 7, 40, 31), at(1, 9, 40, 0)},
                               {at(1, 21, 0, 45), at(1, 21, 0, 45)},
                               {at(1, 21, 1, 0), at(2, 9, 1, 0)}})
    EXPECT_EQ(Logic::Global::GameNotifications::NotificationHelper::ValidateTime(wanted), given);
}

TEST_F(SavedGames, TipsComeInTheirOrderAndThenNoMore) {
  ServiceLoginTipData tips;
  tips.targetLevelProgress = {1};
  tips.CheckTipAllowed();
  EXPECT_EQ(tips.WhatCanBeShown(), "");
  tips.LevelProgress();
  tips.SingleProgress(100);
  for (const char* tip : {"Save", "Leaderboard", "Achievement"}) {
    EXPECT_EQ(tips.WhatCanBeShown(), tip);
    // The same tip would be offered again without this call, which is what moves the sequence on.
    tips.TipShowed(tip);
  }
  EXPECT_FALSE(tips.IsLoginTipAllowed());
}

TEST_F(SavedGames, ASnapshotComesBackWithItsWrittenRecordsOnly) {
  Model::JSONSerializer<Model::SavegameData> serializer;
  Model::SavegameData data;
  data.mainData.playerMoney = 70;
  data.weaponData.selectedWeapon = 3;
  auto back = serializer.ParseString(serializer.GenerateString(data, true));
  // The 70 in mainData survives the round trip, while the 3 in weaponData is not written and is
  // read back as the default 0.
  EXPECT_EQ(back->mainData.playerMoney, 70);
  EXPECT_EQ(back->weaponData.selectedWeapon, 0);
  EXPECT_FALSE(serializer.ParseString(""));
}

TEST_F(SavedGames, AnAchievementThatIsCompleteHoldsUpNoLaterOne) {
  auto& cloud = Add<ZELK_iCloudSaved>();
  auto& sent = StandIn::All().at("games")->sent;
  for (const char* id : {"first", "first", "second"}) cloud.IOS_AchivmentsSend_Incriment(id, 100);
  Play(1);
  // A second of frames passes before the login and nothing goes out, so the three reports have to
  // wait in the service.
  EXPECT_EQ(std::ranges::count(sent, "progress first"), 0);
  cloud.AuthenticateUser();
  Play(1);
  // "first" was reported complete twice but is sent once, and the repeat does not keep "second"
  // from its turn.
  EXPECT_EQ(std::ranges::count(sent, "progress first"), 1);
  EXPECT_EQ(std::ranges::count(sent, "progress second"), 1);
}

TEST_F(SavedGames, ACoverIsShrunkAndWritten) {
  // Each new pixel covers a block of two by two equal ones, so the result is 1 and 2 however the
  // block is averaged.
  Photo half = Photo{4, 2, {1, 1, 2, 2, 1, 1, 2, 2}}.Resized(2, 1);
  EXPECT_EQ(half.pixels, (std::vector<uint32_t>{1, 2}));
  // A PNG file has these three letters after its first byte.
  EXPECT_EQ(half.ToPng().substr(1, 3), "PNG");
}

TEST_F(SavedGames, ALevelUpdateIsInForceTwoRunsAfterItsListCame) {
  // Starts the game anew over the same saved folder and gives it three seconds for its start
  // routine. The module returned lives only until the next call, which destroys it.
  auto run = []() -> LevelUpdateModule& {
    Restart();
    auto& module = Add<LevelUpdateModule>();
    module.InitializeVariables();
    module.StartMainRoutine();
    Play(3);
    EXPECT_TRUE(LevelUpdateModule::BundleProcessingEnded());
    return module;
  };
  std::string archive = Content::Folder() / "AssetBundle/player_1.zip";
  MainLevelUpdateDataItem item;
  // The hash is taken from the very archive that the address names, so the download matches its
  // entry.
  item.assetBundleHash = Digest::Of(SaveFile::Read(archive).value()).ToText();
  item.SetUrls(Download::AddressOfFile(archive), "");
  MainLevelUpdateData taken, passedOver;
  taken.mainFileVersion = 4;
  taken.Add(item);
  passedOver.mainFileVersion = 5;
  // The higher version is offered to none of the players, so version 4 is the one that must come
  // into force.
  passedOver.stagedRolloutValue = 0;

  LevelUpdateModule& first = run();
  first.ProcessNewMainFile(taken);
  first.ProcessNewMainFile(passedOver);
  // The first run after the list still reports 0, and the second one reports 4.
  EXPECT_EQ(run().InnerGetCurrentUpdateVersion(), 0);
  EXPECT_EQ(run().InnerGetCurrentUpdateVersion(), 4);

  // A list that cannot be read is reported and takes the game back to version 0, although version
  // 4 was in force before.
  SaveFile::Write(Saved::Folder() + "/Updater/MainFileList.json", "{ damaged");
  ExpectError("Error loading level update json");
  EXPECT_EQ(run().InnerGetCurrentUpdateVersion(), 0);
}
