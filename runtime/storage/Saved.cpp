#include "runtime/storage/Saved.h"

#include <sqlite3.h>

#include <filesystem>
#include <stdexcept>
#include <unordered_set>
#include <variant>

#include "runtime/Log.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/storage/FolderLock.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

namespace fs = std::filesystem;

namespace {
using SavedValue = std::variant<int, double, std::string>;
using SavedValues = std::unordered_map<std::string, SavedValue>;

struct StoreError : std::runtime_error {
  StoreError(int code, const std::string& text)
      : std::runtime_error(text),
        damaged((code & 255) == SQLITE_CORRUPT || (code & 255) == SQLITE_NOTADB),
        unreadable(damaged || (code & 255) == SQLITE_ERROR),
        busy((code & 255) == SQLITE_BUSY),
        forbidden((code & 255) == SQLITE_READONLY) {}
  bool damaged;     // and not merely locked, full or forbidden
  bool unreadable;  // while it is read: a table with other columns is no more than an error in a command
  bool busy;
  bool forbidden;  // a file that was read-only when it was opened stays so until it is opened anew
};

// The one table on the disk.
class Store {
 public:
  explicit Store(const fs::path& file) {
    int code = sqlite3_open(file.c_str(), &database);
    if (code != SQLITE_OK) {
      StoreError error(code, sqlite3_errmsg(database));
      sqlite3_close(database);
      throw error;
    }
    sqlite3_busy_timeout(database, 2000);
  }
  // Of a file's bytes, to be read only: it needs no room on the disk, and no right to write there.
  explicit Store(std::string bytes) : Store(fs::path(":memory:")) {
    constexpr size_t journalMarks = 18;
    if (bytes.size() > journalMarks + 1) bytes[journalMarks] = bytes[journalMarks + 1] = 1;  // it comes without one
    auto size = static_cast<sqlite3_int64>(bytes.size());
    content = std::move(bytes);
    int code = sqlite3_deserialize(database, "main", reinterpret_cast<unsigned char*>(content.data()), size, size,
                                   SQLITE_DESERIALIZE_READONLY);
    if (code != SQLITE_OK) Fail(code);
  }
  ~Store() {
    for (sqlite3_stmt* statement : {write, remove}) sqlite3_finalize(statement);
    sqlite3_close(database);
  }
  Store(const Store&) = delete;
  Store& operator=(const Store&) = delete;

  // A frame's changes then take some hundredths of a millisecond.
  void UseJournal(bool alone) {
    if (alone) Run("PRAGMA locking_mode=EXCLUSIVE");  // spares the memory that it would share through a file
    Run("PRAGMA journal_mode=WAL");
    Run("PRAGMA synchronous=NORMAL");
    Run("PRAGMA wal_autocheckpoint=8000");  // a siege of an hour: to empty the journal takes several syncs
  }

  // Its first page after that is synced too, so one is written at once. A full disk has no room for it: then it grows
  // on.
  void EmptyJournal() {
    for (const char* command : {"PRAGMA wal_checkpoint", "PRAGMA user_version=1"})
      sqlite3_exec(database, command, nullptr, nullptr, nullptr);
  }

  // Nothing when nobody ever wrote to it.
  std::optional<SavedValues> ReadAll() {
    if (FirstText("PRAGMA quick_check(1)") != "ok") throw StoreError(SQLITE_CORRUPT, "its pages contradict each other");
    if (FirstText("SELECT name FROM sqlite_master WHERE name='saved'").empty()) return std::nullopt;

    SavedValues all;
    sqlite3_stmt* rows = Prepare("SELECT key, value FROM saved");
    int code;
    while ((code = sqlite3_step(rows)) == SQLITE_ROW) {
      std::string key = Text(rows, 0);
      int type = sqlite3_column_type(rows, 1);
      if (type == SQLITE_INTEGER) all[key] = sqlite3_column_int(rows, 1);
      if (type == SQLITE_FLOAT) all[key] = sqlite3_column_double(rows, 1);
      if (type == SQLITE_TEXT) all[key] = Text(rows, 1);
    }
    sqlite3_finalize(rows);
    if (code != SQLITE_DONE) Fail(code);
    return all;
  }

  // At once or not at all: a table that is there is whole.
  void WriteAll(const SavedValues& values) {
    Together([&] {
      Run("CREATE TABLE IF NOT EXISTS saved (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
      Run("DELETE FROM saved");
      for (const auto& [key, value] : values) Write(key, value);
    });
  }

  // Those of the keys that have no value are removed.
  void WriteSome(const SavedValues& values, const std::unordered_set<std::string>& keys) {
    Together([&] {
      for (const std::string& key : keys) {
        auto known = values.find(key);
        known == values.end() ? Remove(key) : Write(key, known->second);
      }
    });
  }

  void Write(const std::string& key, const SavedValue& value) {
    if (!write) write = Prepare("INSERT OR REPLACE INTO saved VALUES (?, ?)");
    Bind(write, 1, key);
    if (const int* whole = std::get_if<int>(&value)) sqlite3_bind_int(write, 2, *whole);
    if (const double* decimal = std::get_if<double>(&value)) sqlite3_bind_double(write, 2, *decimal);
    if (const std::string* text = std::get_if<std::string>(&value)) Bind(write, 2, *text);
    Finish(write);
  }

  void Remove(const std::string& key) {
    if (!remove) remove = Prepare("DELETE FROM saved WHERE key = ?");
    Bind(remove, 1, key);
    Finish(remove);
  }

  // The system keeps what was written for up to half a minute, and a device that loses its power loses that.
  bool Sync() {
    sqlite3_file* journal = nullptr;
    sqlite3_file_control(database, "main", SQLITE_FCNTL_JOURNAL_POINTER, &journal);
    return !journal || !journal->pMethods || journal->pMethods->xSync(journal, SQLITE_SYNC_NORMAL) == SQLITE_OK;
  }

  // The file as it would be with nothing pending.
  std::string Bytes() {
    sqlite3_int64 size = 0;
    unsigned char* bytes = sqlite3_serialize(database, "main", &size, 0);
    if (!bytes) throw StoreError(SQLITE_NOMEM, "can't be copied");
    std::string copy(reinterpret_cast<char*>(bytes), static_cast<size_t>(size));
    sqlite3_free(bytes);
    return copy;
  }

 private:
  [[noreturn]] void Fail(int code) { throw StoreError(code, sqlite3_errmsg(database)); }

  void Together(const std::function<void()>& changes) {
    Run("BEGIN");
    try {
      changes();
      Run("COMMIT");
    } catch (...) {
      sqlite3_exec(database, "ROLLBACK", nullptr, nullptr, nullptr);
      throw;
    }
  }

  void Run(const char* command) {
    int code = sqlite3_exec(database, command, nullptr, nullptr, nullptr);
    if (code != SQLITE_OK) Fail(code);
  }
  sqlite3_stmt* Prepare(const char* command) {
    sqlite3_stmt* statement = nullptr;
    int code = sqlite3_prepare_v2(database, command, -1, &statement, nullptr);
    if (code != SQLITE_OK) Fail(code);
    return statement;
  }
  void Finish(sqlite3_stmt* statement) {
    int code = sqlite3_step(statement);
    sqlite3_reset(statement);
    if (code != SQLITE_DONE) Fail(code);
  }
  std::string FirstText(const char* query) {
    sqlite3_stmt* rows = Prepare(query);
    int code = sqlite3_step(rows);
    std::string text = code == SQLITE_ROW ? Text(rows, 0) : "";
    sqlite3_finalize(rows);
    if (code != SQLITE_ROW && code != SQLITE_DONE) Fail(code);
    return text;
  }
  static std::string Text(sqlite3_stmt* row, int column) {
    const void* text = sqlite3_column_text(row, column);
    return std::string(static_cast<const char*>(text), static_cast<size_t>(sqlite3_column_bytes(row, column)));
  }
  static void Bind(sqlite3_stmt* statement, int place, const std::string& text) {
    sqlite3_bind_text(statement, place, text.data(), static_cast<int>(text.size()), SQLITE_STATIC);
  }

  std::string content;  // of one in memory
  sqlite3* database = nullptr;
  sqlite3_stmt* write = nullptr;
  sqlite3_stmt* remove = nullptr;
};

std::string folderNow;
SavedValues savedValues;       // all of them, so that reading costs nothing
std::unique_ptr<Store> store;  // none before Open, and when the disk refuses: then values last as long as the game runs
bool storeIsBehind = false;    // the disk refused a change
bool storeIsDue = false;       // the folder was read-only, but all that it holds is known
constexpr double secondsBetweenTries = 5;
double lastTry = 0;                           // by the real clock
std::unordered_set<std::string> changedKeys;  // since the last write

fs::path StoreFile() { return fs::path(folderNow) / "saved.db"; }
fs::path LastGoodCopy() { return fs::path(folderNow) / "saved-copy.db"; }

// Of the values as they are known, for the file may have been damaged since it was read.
void KeepCopy() {
  Guarded("copy of the saved values", [] {
    Store copy(fs::path(":memory:"));
    copy.WriteAll(savedValues);
    SaveFile::Write(LastGoodCopy(), copy.Bytes());
  });
}

// With its journal, which would spoil its successor.
void PutAside() {
  store = nullptr;
  fs::path aside;
  int number = 1;
  do aside = fs::path(folderNow) / ("saved-damaged-" + std::to_string(number++) + ".db");
  while (fs::exists(aside));
  for (const char* ending : {"", "-wal", "-shm"})
    if (fs::exists(StoreFile().string() + ending)) fs::rename(StoreFile().string() + ending, aside.string() + ending);
}

// A full disk has no room for shared memory, and a folder that is read-only none for a journal. Whoever can't write
// must still find what he has.
std::optional<SavedValues> ReadAsTheDiskAllows() {
  for (bool alone : {false, true}) try {
      std::optional<SavedValues> all;
      DiskCache::MakeWayFor([&] {
        store = nullptr;
        store = std::make_unique<Store>(StoreFile());
        store->UseJournal(alone);
        all = store->ReadAll();
      });
      return all;
    } catch (const StoreError& error) {
      store = nullptr;
      if (error.unreadable || error.busy) throw;
      Log::Error("the saved values can't be opened: " + std::string(error.what()));
    }
  return Store(SaveFile::Read(StoreFile()).value_or("")).ReadAll();
}

// False when there is nothing, or nothing that can be read.
bool TakeValues(const std::function<std::optional<SavedValues>()>& read) {
  try {
    std::optional<SavedValues> all = read();
    if (all) savedValues = std::move(*all);
    return all.has_value();
  } catch (const StoreError& error) {
    if (!error.unreadable) throw;
    Log::Error("the saved values are damaged (" + std::string(error.what()) + ")");
    return false;
  }
}

// A new file, with all values that are known. On a full disk it is tried again with the next change.
void MakeStore() {
  store = std::make_unique<Store>(StoreFile());
  storeIsBehind = true;
  store->UseJournal(false);
  store->WriteAll(savedValues);
  storeIsBehind = false;
}

// What a killed game left in its journal is found only by the next start.
bool HasJournal() {
  std::error_code none;
  auto size = fs::file_size(StoreFile().string() + "-wal", none);
  return !none && size > 0;
}

void OpenStore() {
  fs::create_directories(folderNow);
  if (fs::exists(StoreFile()) && TakeValues(ReadAsTheDiskAllows)) {
    if (store) KeepCopy();
    storeIsDue = !store && !HasJournal();
    return;
  }
  std::optional<std::string> copy = SaveFile::Read(LastGoodCopy());
  if (copy && TakeValues([&] { return Store(*copy).ReadAll(); })) {
    Log::Error("the saved values are those of the last good copy");
    savedValues[Saved::TakenFromCopy] = 1;
  }
  Guarded("saved values", [] {
    PutAside();
    MakeStore();
  });
  storeIsDue = !store && !fs::exists(StoreFile());
}

// A folder that could only be read may be written by now. Nobody held it, so another game may have come.
void MakeDueStore() {
  lastTry = Time::real;
  storeIsDue = FolderLock::Holds(folderNow) || FolderLock::Take(folderNow);
  if (storeIsDue) try {
      MakeStore();
      storeIsDue = false;
    } catch (const StoreError&) {
      store = nullptr;
      storeIsBehind = false;
    }
}

void WriteChanges() {
  lastTry = Time::real;
  try {
    DiskCache::MakeWayFor(
        [] { storeIsBehind ? store->WriteAll(savedValues) : store->WriteSome(savedValues, changedKeys); });
    storeIsBehind = false;
  } catch (const StoreError& error) {
    if (!std::exchange(storeIsBehind, true)) Log::Error("a value can't be saved: " + std::string(error.what()));
    if (error.forbidden) {
      store = nullptr;
      storeIsBehind = false;
      storeIsDue = true;
    }
    if (!error.damaged) return;
    // All values are still known here, so nothing is lost but the file.
    Guarded("saved values", [] {
      PutAside();
      MakeStore();
      storeIsBehind = false;
    });
  }
}

// False when the disk refuses.
bool WritePending() {
  if (storeIsDue) MakeDueStore();
  if (store && (storeIsBehind || !changedKeys.empty())) WriteChanges();
  changedKeys.clear();
  return store ? !storeIsBehind : folderNow.empty();
}

// A disk that has refused is tried again with the next change or some seconds later, and not in every frame.
const bool savesEachFrame = Loop::Hook(Loop::Phase::Save, [] {
  if (!changedKeys.empty() || ((storeIsBehind || storeIsDue) && Time::real >= lastTry + secondsBetweenTries))
    WritePending();
});

std::vector<void (*)()>& AtRest() {
  static std::vector<void (*)()> hooks;
  return hooks;
}

void SetSaved(const std::string& key, SavedValue value) {
  auto known = savedValues.find(key);
  if (known != savedValues.end() && known->second == value) return;
  savedValues[key] = std::move(value);
  changedKeys.insert(key);
}

template <class T>
const T* FindSaved(const std::string& key) {
  auto known = savedValues.find(key);
  return known == savedValues.end() ? nullptr : std::get_if<T>(&known->second);
}
}  // namespace

void Saved::Open(const std::string& folder) {
  if (Rest() && store) KeepCopy();
  store = nullptr;
  savedValues.clear();
  storeIsBehind = storeIsDue = false;
  folderNow = folder;
  DiskCache::Share(folder.empty() ? fs::path() : fs::path(folder) / "Made");
  if (!folder.empty() && !Guarded("saved values", OpenStore)) store = nullptr;
}

const std::string& Saved::Folder() { return folderNow; }

bool Saved::Has(const std::string& key) { return savedValues.contains(key); }

int Saved::GetInt(const std::string& key, int otherwise) {
  const int* whole = FindSaved<int>(key);
  return whole ? *whole : otherwise;
}

float Saved::GetFloat(const std::string& key, float otherwise) {
  if (const int* whole = FindSaved<int>(key)) return static_cast<float>(*whole);
  const double* decimal = FindSaved<double>(key);
  return decimal ? static_cast<float>(*decimal) : otherwise;
}

std::string Saved::GetText(const std::string& key, const std::string& otherwise) {
  const std::string* text = FindSaved<std::string>(key);
  return text ? *text : otherwise;
}

void Saved::SetInt(const std::string& key, int value) { SetSaved(key, value); }
void Saved::SetFloat(const std::string& key, float value) { SetSaved(key, static_cast<double>(value)); }
void Saved::SetText(const std::string& key, const std::string& value) { SetSaved(key, value); }

void Saved::Remove(const std::string& key) {
  if (savedValues.erase(key)) changedKeys.insert(key);
}

void Saved::RemoveAll() {
  for (const auto& [key, value] : savedValues) changedKeys.insert(key);
  savedValues.clear();
}

bool Saved::Flush() { return WritePending() && (!store || store->Sync()); }

// What follows may lie in files, and those must never be ahead of the values.
bool Saved::Rest() {
  if (!Flush()) return false;
  for (void (*work)() : AtRest()) Guarded("what waited for a rest", work);
  WritePending();
  if (store) store->EmptyJournal();
  return true;
}

bool Saved::HookRest(void (*work)()) {
  AtRest().push_back(work);
  return true;
}
