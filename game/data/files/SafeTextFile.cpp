/*
 * Moves a text to its file in two steps. WriteText puts the text and its digest among the saved
 * values and leaves an entry in Late; the rest hook then runs Follow, which writes or deletes the
 * file. ReadText takes a waiting text first, then an interrupted write, and last the file itself,
 * whose digest must fit. A digest stored as empty marks a deleted file.
 */
#include "game/data/files/SafeTextFile.h"

#include <functional>
#include <map>
#include <sstream>

#include "game/core/util/Logger.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* GuardedFiles = "GuardedFiles";  // the keys of all digests, each before a line's end

std::string WaitingText(const std::string& key) { return key + "_Unwritten"; }

void Register(const std::string& key) {
  std::string keys = Saved::GetText(GuardedFiles);
  // The line ends on both sides let only whole keys match: with "ab" stored, "b" is still added,
  // because "\nb\n" doesn't occur in "\nab\n".
  if (("\n" + keys).find("\n" + key + "\n") == std::string::npos) Saved::SetText(GuardedFiles, keys + key + "\n");
}

void KeepDigest(const std::string& key, const std::string& digest) {
  Saved::SetText(key, digest);
  Register(key);
}

// An older copy of the saved values doesn't know the files of today, and nothing in them may be lost for that.
void ForgetDigestsOfAnOlderCopy() {
  if (!Saved::Has(Saved::TakenFromCopy)) return;
  std::istringstream keys(Saved::GetText(GuardedFiles));
  for (std::string key; std::getline(keys, key);) {
    Saved::Remove(key);
    Saved::Remove(WaitingText(key));
  }
  // The mark goes last, so the next call returns at once and keeps the digests stored since.
  Saved::Remove(Saved::TakenFromCopy);
}

// What the files at these paths have yet to learn from the saved values. Each says whether it has.
std::map<std::filesystem::path, std::function<bool()>>& Late() {
  static std::map<std::filesystem::path, std::function<bool()>> files;
  return files;
}
// An entry whose Follow returns false stays in the map for the next rest.
const bool followAtRest =
    Saved::HookRest([] { std::erase_if(Late(), [](const auto& file) { return file.second(); }); });
}  // namespace

void SafeTextFile::SetCheckFileHash(bool state, const std::string& key) {
  checkHash = state && !key.empty();
  hashSaveString = key;
}

std::string SafeTextFile::Compress(const std::string& aSource) { return SaveFile::Pack(aSource); }

std::string SafeTextFile::Decompress(const std::string& aSource) { return SaveFile::Unpack(aSource); }

void SafeTextFile::LogFailure(const char* what, const std::exception& error) {
  Dev::Logger::LogError(std::string(what) + error.what());
}

void SafeTextFile::WriteText(const std::string& text) try {
  if (hashSaveString.empty()) return SaveFile::Write(filePath, useCryptography ? EncodeData(text) : text);
  ForgetDigestsOfAnOlderCopy();
  // The digest is taken from the plain text, not the packed bytes, because CheckHash compares
  // after decoding.
  if (IsGuarded()) KeepDigest(hashSaveString, Md5(text));
  // An unguarded text needs its key in the list too, or its waiting text would outlive a return to
  // an older copy.
  Register(hashSaveString);
  Saved::SetText(WaitingText(hashSaveString), text);
  LeaveForRest();
} catch (const std::exception& error) {
  LogFailure("Error in json file save: ", error);
}

void SafeTextFile::LeaveForRest() const {
  // The entry holds a copy of this object, so a later Dispose doesn't take its key away. A second
  // write to the same path replaces the entry, and Follow reads the newest text.
  Late()[filePath] = [file = *this] { return file.Follow(); };
}

// One that finds no room on the disk still waits.
bool SafeTextFile::Follow() const try {
  std::string waiting = Saved::GetText(WaitingText(hashSaveString));
  // A missing digest yields the default, so only one stored as empty means deletion.
  bool isDeleted = Saved::GetText(hashSaveString, "some digest").empty();
  if (waiting.empty() && !isDeleted) return true;  // all saved values were forgotten
  if (waiting.empty())
    std::filesystem::remove(filePath);
  else
    SaveFile::Write(filePath, useCryptography ? EncodeData(waiting) : waiting);
  std::filesystem::remove(NextFile());
  // Reached only after the file work succeeded; an exception above leaves the waiting text for
  // another try.
  Saved::Remove(WaitingText(hashSaveString));
  return true;
} catch (const std::exception& error) {
  LogFailure("Error in json file save: ", error);
  return false;
}

std::string SafeTextFile::InterruptedWrite() const try {
  std::string next = IsGuarded() ? TextIn(NextFile()) : "";
  return Saved::GetText(hashSaveString) == Md5(next) ? next : "";
} catch (const std::exception&) {
  return "";
}

std::optional<std::string> SafeTextFile::ReadText() try {
  ForgetDigestsOfAnOlderCopy();
  std::string waiting = Saved::GetText(WaitingText(hashSaveString));
  if (waiting.empty()) waiting = InterruptedWrite();
  if (!waiting.empty()) {
    // Late lives only in memory, so after a restart the text must be queued again to reach its
    // file.
    WriteText(waiting);
    return waiting;
  }
  std::string text = TextIn(filePath);
  if (text.empty() || !CheckHash(text)) return std::nullopt;
  return text;
} catch (const std::exception& error) {
  LogFailure("Error in json file read: ", error);
  return std::nullopt;
}

std::string SafeTextFile::TextIn(const std::filesystem::path& file) const {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  std::optional<std::string> bytes = SaveFile::Read(file);
  if (!bytes) return "";
  if (useCryptography) return DecodeData(*bytes);
  return bytes->starts_with(byteOrderMark) ? bytes->substr(byteOrderMark.size()) : *bytes;
}

// A file that is found without a digest is adopted.
bool SafeTextFile::CheckHash(const std::string& text) {
  if (!IsGuarded()) return true;
  std::string digest = Md5(text);
  // A missing digest defaults to the file's own and passes; the empty one left by a deletion
  // doesn't fit.
  if (Saved::GetText(hashSaveString, digest) != digest) return false;
  KeepDigest(hashSaveString, digest);
  return true;
}

// Without a digest that fits, it counts as absent from now on.
void SafeTextFile::DeleteSaveFile() try {
  if (!CheckFilePath()) return;
  // Otherwise the next read would bring the deleted text back, and Follow would write the file
  // instead of removing it.
  Saved::Remove(WaitingText(hashSaveString));
  if (!IsGuarded()) return void(std::filesystem::remove(filePath));
  ForgetDigestsOfAnOlderCopy();
  KeepDigest(hashSaveString, "");
  LeaveForRest();
} catch (const std::exception& error) {
  LogFailure("Error in file deleting ", error);
}

void SafeTextFile::PutAside() try {
  if (!std::filesystem::exists(filePath)) return;
  auto aside = [this](int number) { return filePath.string() + ".bad" + std::to_string(number); };
  // With ".bad1" and ".bad2" taken, the loop stops at 3, so earlier files are kept.
  int number = 1;
  while (std::filesystem::exists(aside(number))) number++;
  std::filesystem::rename(filePath, aside(number));
} catch (const std::exception& error) {
  LogFailure("Error in putting a file aside: ", error);
}
