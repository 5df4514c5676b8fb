#include "game/data/files/SafeTextFile.h"

#include "game/core/util/Logger.h"
#include "runtime/Log.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* GuardedFiles = "GuardedFiles";  // the keys of all digests, each before a line's end

std::string WaitingText(const std::string& key) { return key + "_Unwritten"; }

void Register(const std::string& key) {
  std::string keys = Saved::GetText(GuardedFiles);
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
  Saved::Remove(Saved::TakenFromCopy);
}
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

// A text that finds no room on the disk waits among the saved values. They are kept as soon as there is some, and what
// they say was paid for or received must then be so here as well.
bool SafeTextFile::WriteText(const std::string& text) try {
  bool isOnDisk = TryWrite(text);
  if (IsGuarded()) KeepDigest(hashSaveString, Md5(text));
  if (isOnDisk) {
    Saved::Remove(WaitingText(hashSaveString));
    if (IsGuarded()) Commit();
    return true;
  }
  if (hashSaveString.empty()) return false;
  Register(hashSaveString);
  Saved::SetText(WaitingText(hashSaveString), text);
  return Saved::Flush();
} catch (const std::exception& error) {
  LogFailure("Error in json file save: ", error);
  return false;
}

bool SafeTextFile::TryWrite(const std::string& text) try {
  ForgetDigestsOfAnOlderCopy();
  if (!InterruptedWrite().empty()) Commit();
  SaveFile::Write(IsGuarded() ? NextFile() : filePath, useCryptography ? EncodeData(text) : text);
  return true;
} catch (const std::exception& error) {
  LogFailure("Error in json file save: ", error);
  return false;
}

void SafeTextFile::Commit() {
  if (!Saved::Flush()) throw std::runtime_error("the digest of " + filePath.string() + " can't be saved");
  std::filesystem::rename(NextFile(), filePath);
}

// Its digest was saved, so it holds. Any other write never happened, and the next one writes over it.
std::string SafeTextFile::InterruptedWrite() const try {
  std::string next = IsGuarded() ? TextIn(NextFile()) : "";
  return Saved::GetText(hashSaveString) == Md5(next) ? next : "";
} catch (const std::exception&) {
  return "";
}

// Where nothing can be written, it is read from where it lies.
std::optional<std::string> SafeTextFile::ReadText() try {
  ForgetDigestsOfAnOlderCopy();
  if (std::string waiting = Saved::GetText(WaitingText(hashSaveString)); !waiting.empty()) return waiting;
  if (std::string next = InterruptedWrite(); !next.empty()) {
    Guarded("a write that was interrupted", [this] { Commit(); });
    return next;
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
  if (Saved::GetText(hashSaveString, digest) != digest) return false;
  KeepDigest(hashSaveString, digest);
  return true;
}

// Its digest goes first, together with whatever the file was given up for: without one that fits, it counts as absent.
void SafeTextFile::DeleteSaveFile() try {
  if (!CheckFilePath()) return;
  Saved::Remove(WaitingText(hashSaveString));
  if (IsGuarded() && std::filesystem::exists(filePath)) {
    ForgetDigestsOfAnOlderCopy();
    KeepDigest(hashSaveString, "");
    if (!Saved::Flush()) throw std::runtime_error("the digest of " + filePath.string() + " can't be removed");
  }
  std::filesystem::remove(NextFile());
  std::filesystem::remove(filePath);
} catch (const std::exception& error) {
  LogFailure("Error in file deleting ", error);
}

void SafeTextFile::PutAside() try {
  if (!std::filesystem::exists(filePath)) return;
  auto aside = [this](int number) { return filePath.string() + ".bad" + std::to_string(number); };
  int number = 1;
  while (std::filesystem::exists(aside(number))) number++;
  std::filesystem::rename(filePath, aside(number));
} catch (const std::exception& error) {
  LogFailure("Error in putting a file aside: ", error);
}
