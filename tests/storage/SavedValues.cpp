/*
 * Puts the saved values through full disks, read-only folders, damaged files, kills and power
 * cuts, and checks what is found afterwards. A test sets values in the folder of SavedTest, brings
 * about the trouble and opens the folder again to read them from the disk. Open with an empty path
 * ends the session, so that files can be exchanged or a process forked with no database open.
 * Where a kill is meant, the folder is copied or a child is killed, since closing would write what
 * is still pending.
 */
#include <gtest/gtest.h>
#include <sched.h>
#include <sys/mount.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>

#include "runtime/Log.h"
#include "runtime/math/Random.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/FullDisk.h"
#include "tests/storage/PowerCut.h"
#include "tests/storage/TemporaryFolder.h"

namespace fs = std::filesystem;
using namespace std::string_literals;

namespace {
// No TearDown is needed: the folder's destructor closes the values if they still lie in it.
class SavedTest : public testing::Test {
 protected:
  void SetUp() override { Saved::Open(folder.path); }
  // This ends the running session, too, so values that were set without a Flush have to be on the
  // disk afterwards.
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
  // With a zero byte, a quote and SQL in it, the key comes back only if it is handed over with its
  // length and not pasted into a statement.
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
  Saved::Open("");  // the first session's end makes a copy, too
  std::string otherColumns = SaveFile::Read(File()).value();
  // Both texts have 9 characters, so the file keeps its size and layout and its table merely lacks
  // the expected column.
  otherColumns.replace(otherColumns.find("(key TEXT"), 9, "(kez TEXT");
  for (const std::string& damage : {"no database at all, but long enough to be taken for one"s, ""s, otherColumns}) {
    SCOPED_TRACE(damage.substr(0, 60));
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

// As long as it lives its files can only be read. Root may write anywhere, so it is somebody else for that time.
class ReadOnlyFolder {
 public:
  explicit ReadOnlyFolder(const fs::path& path) : path(path) {
    // The rights are changed before the user, since only the owner or root may change them. The
    // destructor goes the other way round.
    Allow(0444, 0555);
    if (getuid() == 0 && seteuid(65534) != 0) abort();
  }
  ~ReadOnlyFolder() {
    // Only the effective user was changed, so getuid still names the real one to go back to.
    if (seteuid(getuid()) != 0) abort();
    Allow(0644, 0755);
  }

 private:
  void Allow(int file, int folder) {
    for (const auto& entry : fs::directory_iterator(path)) fs::permissions(entry, fs::perms(file));
    fs::permissions(path, fs::perms(folder));
  }
  fs::path path;
};

TEST_F(SavedTest, AreFoundOnAFullDiskAndSavedAsSoonAsThereIsRoom) {
  for (const char* error : {"can't be opened", "can't be saved", "copy of the saved values"}) ExpectError(error);
  Saved::SetInt("Gold", 5);
  Saved::Open("");
  {
    FullDisk disk;
    Reopen();
    EXPECT_EQ(Saved::GetInt("Gold"), 5);
    Saved::SetInt("Gold", 6);
    // The 6 is only in memory by now. It must not be reported as saved, nor be lost once the disk
    // has room again.
    EXPECT_FALSE(Saved::Flush());
  }
  Saved::SetInt("Jewels", 1);
  EXPECT_TRUE(Saved::Flush());
  Reopen();
  EXPECT_EQ(Saved::GetInt("Gold"), 6);
  EXPECT_EQ(Saved::GetInt("Jewels"), 1);
  EXPECT_EQ(CountAside(), 0);
}

TEST_F(SavedTest, AreSavedSoonAfterThereIsRoomAgain) {
  ExpectError("can't be saved");
  {
    FullDisk disk;
    Saved::SetInt("Gold", 6);
    Loop::Frame(0.1f);
  }
  // Six seconds of play without a Flush, in which the saving has to be tried again by itself.
  for (int i = 0; i < 60; i++) Loop::Frame(0.1f);
  TemporaryFolder killed;
  // Opening the same folder again would write a value that is still pending. The copy holds only
  // what has reached the files without that.
  fs::copy(folder.path, killed.path, fs::copy_options::recursive);
  Saved::Open(killed.path);
  EXPECT_EQ(Saved::GetInt("Gold"), 6);
}

// For this process only. False where that is not allowed.
bool MountSmallDisk(const fs::path& folder, const char* size) {
  // Asked for first, because in a new user namespace the id is not known until the map is written.
  uid_t user = getuid();
  if (unshare(CLONE_NEWNS) != 0) {
    // Who may not have a mount namespace alone may get one along with a user namespace, in which
    // the map then makes this user root.
    if (unshare(CLONE_NEWUSER | CLONE_NEWNS) != 0) return false;
    std::ofstream("/proc/self/uid_map") << "0 " << user << " 1";
  }
  // The mounts are made private first, or the new one could spread to the namespace that this
  // process came from.
  return mount("none", "/", nullptr, MS_REC | MS_PRIVATE, nullptr) == 0 &&
         mount("none", folder.c_str(), "tmpfs", 0, size) == 0;
}

TEST_F(SavedTest, TakeTheRoomOfKeptPicturesOnAFullDisk) {
  Saved::Open("");
  constexpr int notAllowed = 9;
  // Text still in the buffers would be printed by both processes.
  std::fflush(nullptr);
  pid_t child = fork();
  if (child == 0) {
    if (!MountSmallDisk(folder.path, "size=72m")) _exit(notAllowed);
    constexpr size_t mega = 1 << 20;
    int errors = Log::errorCount;
    DiskCache::Bytes picture(mega);
    for (uint8_t& byte : picture) byte = static_cast<uint8_t>(Random::Shared().Range(0, 256));
    auto fillTheDisk = [&] {
      // Of the 20 megabytes offered at most 72 - 63 = 9 may stay, and the first picture has to be
      // among them.
      for (int i = 0; i < 20; i++) DiskCache::Shared()->Keep(Md5(std::to_string(i)), picture);
      EXPECT_TRUE(DiskCache::Shared()->Has(Md5("0")));
      EXPECT_GE(fs::space(folder.path).available, 63 * mega) << "it leaves room for others";
      std::ofstream others(folder.path / "others");
      while (others << std::string(mega, 'x') << std::flush) continue;
    };
    Reopen();
    Saved::SetInt("Gold", 5);
    for (const char* moment : {"in play", "at the start"}) {
      SCOPED_TRACE(moment);
      fillTheDisk();
      if (moment == "at the start"s) Reopen();
      // The moment makes the text differ from round to round, so an earlier one can't pass for it.
      Saved::SetText("Won", std::string(mega, 'x') + moment);
      EXPECT_TRUE(Saved::Flush());
      Reopen();
      EXPECT_EQ(Saved::GetText("Won"), std::string(mega, 'x') + moment);
      EXPECT_FALSE(DiskCache::Shared()->Has(Md5("0")));
      fs::remove(folder.path / "others");
    }
    fillTheDisk();
    SaveFile::Write(folder.path / "progress", std::string(mega, 'x'));
    Saved::Open("");
    EXPECT_EQ(Log::errorCount, errors);
    // _exit writes out no buffers. It also keeps the child from removing the folder and from
    // running the remaining tests; its failures travel in the exit code.
    std::fflush(nullptr);
    _exit(HasFailure());
  }
  int status = 0;
  waitpid(child, &status, 0);
  if (WEXITSTATUS(status) == notAllowed) GTEST_SKIP() << "no disk can be mounted here";
  // The whole status is compared, so that a child ended by a signal fails as well.
  EXPECT_EQ(status, 0);
}

TEST_F(SavedTest, AreSavedEvenWhenThereIsNoRoomForTheirCopy) {
  ExpectError("copy of the saved values");
  Saved::SetInt("Gold", 5);
  fs::create_directories(folder.path / "saved-copy.db.new/in the way");
  Reopen();
  Saved::SetInt("Gold", 6);
  Reopen();
  EXPECT_EQ(Saved::GetInt("Gold"), 6);
}

TEST_F(SavedTest, AreFoundInAFolderThatIsReadOnly) {
  for (const char* error : {"can't be opened", "are damaged", "last good copy", "saved values"}) ExpectError(error);
  Saved::SetInt("Gold", 5);
  Reopen();
  Saved::Open("");
  for (bool isDamaged : {false, true}) {
    SCOPED_TRACE(isDamaged);
    // This is done while the folder can still be written. The 5 then has to come from the copy.
    if (isDamaged) std::ofstream(File(), std::ios::trunc) << "damaged, and nothing can be put aside";
    ReadOnlyFolder readOnly(folder.path);
    Reopen();
    EXPECT_EQ(Saved::GetInt("Gold"), 5);
    Saved::SetInt("Gold", 6);
    EXPECT_FALSE(Saved::Flush()) << "or a price would be taken for good";
    // Closed while the folder is still read-only, or the 6 could be written afterwards and the
    // next round would not find the 5.
    Saved::Open("");
  }
}

TEST_F(SavedTest, AreSavedOnceAFolderThatWasReadOnlyAtTheStartCanBeWritten) {
  for (const char* error : {"can't be opened", "saved values"}) ExpectError(error);
  Saved::SetInt("Gold", 5);
  Reopen();
  Saved::Open("");
  for (bool isNew : {false, true}) {
    SCOPED_TRACE(isNew);
    // Otherwise the 6 of the first round would be found, even if nothing were saved in the second.
    if (isNew)
      for (const auto& entry : fs::directory_iterator(folder.path)) fs::remove_all(entry);
    {
      ReadOnlyFolder readOnly(folder.path);
      Reopen();
      Saved::SetInt("Gold", 6);
      Loop::Frame(0.1f);
    }
    for (int i = 0; i < 60; i++) Loop::Frame(0.1f);
    EXPECT_TRUE(Saved::Flush());
    Reopen();
    EXPECT_EQ(Saved::GetInt("Gold"), 6);
    EXPECT_EQ(CountAside(), 0);
    Saved::Open("");
  }
}

TEST_F(SavedTest, AreFoundInAFolderThatIsReadOnlySinceAKillAndSavedOnceItCanBeWritten) {
  for (const char* error : {"copy of the saved values", "can't be saved"}) ExpectError(error);
  Saved::SetInt("Gold", 7);
  Saved::Flush();
  TemporaryFolder killed;  // with the journal that nobody closed
  // The values are copied while they are open, so the 7 may lie in the journal only and has to be
  // read where nothing can be tidied up.
  fs::copy(folder.path, killed.path, fs::copy_options::recursive);
  {
    ReadOnlyFolder readOnly(killed.path);
    Saved::Open(killed.path);
    EXPECT_EQ(Saved::GetInt("Gold"), 7);
    Saved::SetInt("Gold", 8);
    EXPECT_FALSE(Saved::Flush());
  }
  for (int i = 0; i < 60; i++) Loop::Frame(0.1f);
  Saved::Open("");
  Saved::Open(killed.path);
  EXPECT_EQ(Saved::GetInt("Gold"), 8);
}

TEST_F(SavedTest, LosesNothingWhenTheFileIsDamagedInPlay) {
  ExpectError("can't be saved");
  // More than the database keeps in memory, so that it has to read the damaged pages.
  for (int i = 0; i < 3000; i++) Saved::SetText("key" + std::to_string(i), std::string(1500, 'x'));
  Saved::Open("");
  Reopen();
  {
    std::fstream file(File(), std::ios::in | std::ios::out | std::ios::binary);
    // The first 4096 bytes stay as they are, so the damage shows only when later pages are read.
    file.seekp(4096);
    file << std::string(static_cast<size_t>(fs::file_size(File())) - 4096, '#');
  }
  for (int i = 0; i < 3000; i++) Saved::SetText("key" + std::to_string(i), "new");
  Reopen();
  for (int i = 0; i < 3000; i++) EXPECT_EQ(Saved::GetText("key" + std::to_string(i)), "new");
  EXPECT_EQ(CountAside(), 1);
}

TEST_F(SavedTest, LosesNothingThatWasFlushedWhenThePowerGoes) {
  PowerCut cut(folder.path);
  Saved::SetInt("Jewels", 90);
  Loop::Frame(1 / 60.0f);
  // Even if the frame has already written the value, Flush still has to see to it that it is
  // synced.
  EXPECT_TRUE(Saved::Flush()) << "or the store would be asked again";
  cut.Strike();
  Saved::Open("");
  cut.LeaveWhatWasSynced();
  Reopen();
  EXPECT_EQ(Saved::GetInt("Jewels"), 90);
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
        // A number is told only after its save, so whatever the parent reads has to be found
        // again.
        if (write(ends[1], &i, sizeof i) != sizeof i) _exit(1);
      }
    }
    // The parent's own end would keep the pipe open, and the reading after the kill would never
    // come to an end.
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
    // The last save may have been finished but not told yet, so more than told may be found.
    ASSERT_GE(last, told);
    // Both are set in the same frame, so a kill between the two must not leave one without the
    // other.
    ASSERT_EQ(Saved::GetInt("Gold"), -last);
    // For told = 1234 this is Text34 with 1234 characters.
    ASSERT_EQ(Saved::GetText("Text" + std::to_string(told % 50)).size(), static_cast<size_t>(told % 3000));
    ASSERT_EQ(Log::errorCount, errors);
    Saved::Open("");
  }
}
}  // namespace
