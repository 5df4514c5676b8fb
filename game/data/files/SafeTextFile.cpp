#include "game/data/files/SafeTextFile.h"

#include "game/core/util/Logger.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* GuardedFiles = "GuardedFiles";  // the keys of all digests, each before a line's end

void KeepDigest(const std::string& key, const std::string& digest) {
  Saved::SetText(key, digest);
  std::string keys = Saved::GetText(GuardedFiles);
  if (("\n" + keys).find("\n" + key + "\n") == std::string::npos) Saved::SetText(GuardedFiles, keys + key + "\n");
}

// An older copy of the saved values doesn't know the files of today, and nothing in them may be lost for that.
void ForgetDigestsOfAnOlderCopy() {
  if (!Saved::Has(Saved::TakenFromCopy)) return;
  std::istringstream keys(Saved::GetText(GuardedFiles));
  for (std::string key; std::getline(keys, key);) Saved::Remove(key);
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

bool SafeTextFile::WriteText(const std::string& text) try {
  SettleInterruptedWrite();
  SaveFile::Write(IsGuarded() ? NextFile() : filePath, useCryptography ? EncodeData(text) : text);
  if (IsGuarded()) {
    KeepDigest(hashSaveString, Md5(text));
    Commit();
  }
  return true;
} catch (const std::exception& error) {
  LogFailure("Error in json file save: ", error);
  return false;
}

void SafeTextFile::Commit() {
  if (!Saved::Flush()) throw std::runtime_error("the digest of " + filePath.string() + " can't be saved");
  std::filesystem::rename(NextFile(), filePath);
}

// A write that had saved its digest is finished now; any other never happened, and the next one writes over it.
void SafeTextFile::SettleInterruptedWrite() {
  if (!IsGuarded()) return;
  ForgetDigestsOfAnOlderCopy();
  std::string next;
  try {
    next = TextIn(NextFile());
  } catch (const std::exception&) {
    return;
  }
  if (!next.empty() && Saved::GetText(hashSaveString) == Md5(next)) Commit();
}

std::optional<std::string> SafeTextFile::ReadText() try {
  SettleInterruptedWrite();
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
