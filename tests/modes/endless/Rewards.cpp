#include <gtest/gtest.h>

#include "game/modes/endless/access/EndlessFile.h"
#include "game/modes/endless/access/EndlessGeneratorData.h"
#include "tests/storage/TemporaryFolder.h"

namespace fs = std::filesystem;

namespace {
auto DayFile() { return EndlessFile<EndlessGeneratorData>("Generator.json"); }

// The game is killed now, in the middle of a frame, and starts again from what is on the disk.
void KillAndStart(const TemporaryFolder& disk) {
  fs::copy(Saved::Folder(), disk.path, fs::copy_options::recursive);
  Saved::Open(disk.path);
}

TEST(SiegeRewards, AreMarkedAsTakenExactlyWhenTheyArePaid) {
  TemporaryFolder played, afterTaking, afterLastOne;
  Saved::Open(played.path);
  Saved::SetInt("PlayerMoney", 100);
  DayFile().WriteSaveFile({});
  KillAndStart(afterTaking);
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), 100);
  EXPECT_TRUE(DayFile().ReadSaveFile());

  fs::path file = fs::path(Saved::Folder()) / "Endless/Generator.json";
  fs::copy(file, file.string() + ".kept");
  Saved::SetInt("PlayerMoney", 200);
  DayFile().DeleteSaveFile();
  fs::rename(file.string() + ".kept", file);  // the kill came before it was gone
  KillAndStart(afterLastOne);
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), 200);
  EXPECT_FALSE(DayFile().ReadSaveFile());
  Saved::Open("");
}
}  // namespace
