/*
 * Checks that the endless mode's rewards and its day file reach the disk together, and that no
 * reward is worthless. The storage tests change the player's money and the day file in one go,
 * then open a folder as a new start would and compare the two. The last test draws rewards from
 * the real tables and holds them against the weapons' default projectiles.
 */
#include <gtest/gtest.h>

#include "game/data/records/endless/EndlessModeRewards.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/access/EndlessFile.h"
#include "game/modes/endless/access/EndlessGeneratorData.h"
#include "runtime/content/Content.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/FullDisk.h"
#include "tests/storage/TemporaryFolder.h"

namespace fs = std::filesystem;

namespace {
auto DayFile() { return EndlessFile<EndlessGeneratorData>("Generator.json"); }

// The game is killed now, and starts again from what is on the disk.
void KillAndStart(const TemporaryFolder& disk) {
  // The copy is made without Rest() and before Open(), so values that have not reached the disk
  // stay out of it, as in a real kill.
  fs::copy(Saved::Folder(), disk.path, fs::copy_options::recursive);
  Saved::Open(disk.path);
}

TEST(SiegeRewards, AreMarkedAsTakenExactlyWhenTheyArePaid) {
  TemporaryFolder played, beforeTheFramesEnd, afterIt;
  Saved::Open(played.path);
  Saved::SetInt("PlayerMoney", 100);
  DayFile().WriteSaveFile({});
  Saved::Rest();
  auto takeLast = [] {
    Saved::SetInt("PlayerMoney", 200);
    DayFile().DeleteSaveFile();
  };
  // No frame runs after this, so neither change may be found: the money is still 100 and the day
  // file can still be read.
  takeLast();
  KillAndStart(beforeTheFramesEnd);
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), 100);
  EXPECT_TRUE(DayFile().ReadSaveFile());

  takeLast();
  // The end of a frame brings both changes to the disk together.
  Loop::Frame(0.1f);
  KillAndStart(afterIt);
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), 200);
  EXPECT_TRUE(fs::exists(afterIt.path / "Endless/Generator.json")) << "it goes later, but counts no more";
  EXPECT_FALSE(DayFile().ReadSaveFile());
}

TEST(SiegeRewards, TakenOnAFullDiskAreTakenOnceThereIsRoom) {
  ExpectError("can't be saved");
  TemporaryFolder played;
  Saved::Open(played.path);
  auto attempts = [] { return DayFile().ReadSaveFile().value().AttemptCount(); };
  EndlessGeneratorData run;
  for (int count : {0, 1, 2}) {
    // Only the middle pass has a full disk. Its values must be readable at once, although Rest()
    // fails, and be on the disk after the next save with room.
    std::optional<FullDisk> disk;
    if (count == 1) disk.emplace();
    Saved::SetInt("PlayerMoney", count * 100);
    run.SetAttemptCount(count);
    DayFile().WriteSaveFile(run);
    EXPECT_EQ(Saved::Rest(), count != 1);
    EXPECT_EQ(attempts(), count);
    disk.reset();
    Saved::SetInt("Room", count);
    Saved::Open(played.path);
    EXPECT_EQ(Saved::GetInt("PlayerMoney"), count * 100);
    EXPECT_EQ(attempts(), count);
  }
}

TEST(SiegeRewards, AreNoShotsThatAWeaponHasForNothing) {
  // Collects what the player's weapons shoot by default; a reward of that kind would give nothing.
  // Rewards without projectile data pass.
  std::set<ProjectileType> free;
  for (const Ref<WeaponData>& weapon : Content::LoadAll<WeaponData>("Weapon Data/Player"))
    free.insert(weapon->GetDefaultProjectile());
  for (const char* table : {"Data/Endless/WaveRewards", "Data/Endless/BlockRewards"})
    for (int day : {10, 30, 60})
      for (const GamePrizeRewardItem& item : Content::Load<EndlessModeRewards>(table)->RequestReward(day))
        EXPECT_FALSE(item.projectileData && free.contains(item.projectileData->GetProjectileType())) << table;
}
}  // namespace
