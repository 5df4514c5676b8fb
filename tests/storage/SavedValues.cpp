#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>

#include "runtime/Log.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

namespace fs = std::filesystem;
using namespace std::string_literals;

namespace {
class SavedTest : public testing::Test {
 protected:
  void SetUp() override { Saved::Open(folder.path); }
  void TearDown() override { Saved::Open(""); }
  void Reopen() { Saved::Open(folder.path); }
  fs::path File() const { return folder.path / "saved.db"; }
  int CountAside() const {
    return static_cast<int>(
        std::count_if(fs::directory_iterator(folder.path), {}, [](const fs::directory_entry& entry) {
          return entry.path().filename().string().starts_with("saved-damaged") && entry.path().extension() == ".db";
        }));
  }
  TemporaryFolder folder;
};

TEST_F(SavedTest, KeepsValuesOfEachKindUnderExactKeys) {
  std::string odd = "a\0b ключ 'x'; DROP TABLE saved"s;
  Saved::SetInt("Gold", -7);
  Saved::SetFloat("Volume", 0.1f);
  Saved::SetText(odd, odd);
  Saved::SetInt("gone", 1);
  Saved::Remove("gone");
  Reopen();
  EXPECT_EQ(Saved::GetInt("Gold"), -7);
  EXPECT_EQ(Saved::GetFloat("Volume"), 0.1f);
  EXPECT_EQ(Saved::GetText(odd), odd);
  EXPECT_FALSE(Saved::Has("gone"));
  EXPECT_FALSE(Saved::Has("gold"));
  Saved::RemoveAll();
  Reopen();
  EXPECT_FALSE(Saved::Has("Gold"));
  EXPECT_EQ(CountAside(), 0);
}

TEST_F(SavedTest, AnswersTheDefaultForWhatCannotBeRead) {
  Saved::SetText("Level", "seven");
  Saved::SetInt("Share", 1);
  EXPECT_EQ(Saved::GetInt("Level", 3), 3);
  EXPECT_EQ(Saved::GetInt("missing"), 0);
  EXPECT_EQ(Saved::GetText("Share", "none"), "none");
  EXPECT_EQ(Saved::GetFloat("Share"), 1) << "a whole number is a number";
}

TEST_F(SavedTest, TakesTheLastGoodCopyWhenTheFileIsDamaged) {
  ExpectError("are damaged");
  ExpectError("last good copy");
  Saved::SetInt("Gold", 5);
  Reopen();  // makes the copy
  Saved::SetInt("Gold", 6);
  Saved::Open("");
  for (const char* damage : {"no database at all, but long enough to be taken for one", ""}) {
    SCOPED_TRACE(damage);
    std::ofstream(File(), std::ios::trunc) << damage;
    int errors = Log::errorCount;
    int aside = CountAside();
    Reopen();
    EXPECT_EQ(Saved::GetInt("Gold"), 5);
    EXPECT_GT(Log::errorCount, errors);
    EXPECT_EQ(CountAside(), aside + 1);
    Saved::Open("");
  }
  std::ofstream(File(), std::ios::trunc) << "damaged";
  std::ofstream(folder.path / "saved-copy.db", std::ios::trunc) << "damaged as well";
  Reopen();
  EXPECT_FALSE(Saved::Has("Gold"));
  Saved::SetInt("Gold", 8);
  Reopen();
  EXPECT_EQ(Saved::GetInt("Gold"), 8) << "it goes on with a new file";
}

TEST_F(SavedTest, LosesNothingWhenTheFileIsDamagedInPlay) {
  ExpectError("can't be saved");
  // More than the database keeps in memory, so that it has to read the damaged pages.
  for (int i = 0; i < 3000; i++) Saved::SetText("key" + std::to_string(i), std::string(1500, 'x'));
  Saved::Open("");
  Reopen();
  {
    std::fstream file(File(), std::ios::in | std::ios::out | std::ios::binary);
    file.seekp(4096);
    file << std::string(static_cast<size_t>(fs::file_size(File())) - 4096, '#');
  }
  for (int i = 0; i < 3000; i++) Saved::SetText("key" + std::to_string(i), "new");
  Reopen();
  for (int i = 0; i < 3000; i++) EXPECT_EQ(Saved::GetText("key" + std::to_string(i)), "new");
  EXPECT_EQ(CountAside(), 1);
}

TEST_F(SavedTest, KeepsEachFrameWholeWhenTheProcessIsKilled) {
  Saved::Open("");  // a database must not be carried into the child
  int last = 0;
  for (int round = 0; round < 30; round++) {
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    pid_t child = fork();
    if (child == 0) {
      Saved::Open(folder.path);
      for (int i = last + 1;; i++) {
        Saved::SetInt("Count", i);
        Saved::SetText("Text" + std::to_string(i % 50), std::string(static_cast<size_t>(i % 3000), 'x'));
        usleep(100);  // so that most kills fall between the two of a pair
        Saved::SetInt("Gold", -i);
        if (i % 2)
          Loop::Frame(1 / 60.0f);
        else
          Saved::Flush();
        if (write(ends[1], &i, sizeof i) != sizeof i) _exit(1);
      }
    }
    close(ends[1]);
    // Killed after ever another number of values, in the midst of the next ones.
    int told = last, most = last + 1 + round * 7 % 90;
    while (told < most && read(ends[0], &told, sizeof told) == sizeof told) {
    }
    usleep(static_cast<useconds_t>(round * 37 % 500));
    kill(child, SIGKILL);
    int more;
    while (read(ends[0], &more, sizeof more) == sizeof more) told = more;
    close(ends[0]);
    waitpid(child, nullptr, 0);

    int errors = Log::errorCount;
    Saved::Open(folder.path);
    last = Saved::GetInt("Count");
    ASSERT_GE(told, most);
    ASSERT_GE(last, told);
    ASSERT_EQ(Saved::GetInt("Gold"), -last);
    ASSERT_EQ(Saved::GetText("Text" + std::to_string(told % 50)).size(), static_cast<size_t>(told % 3000));
    ASSERT_EQ(Log::errorCount, errors);
    Saved::Open("");
  }
}
}  // namespace
