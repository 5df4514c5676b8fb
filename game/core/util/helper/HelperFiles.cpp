/*
 * Passes text and hash requests straight on to the runtime; only deletion has logic of its own, as
 * it skips whatever is not a regular file and logs a filesystem error instead of throwing it.
 */
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "runtime/storage/SaveFile.h"

void Helper::WriteText(const std::string& text, const std::string& filePath) { SaveFile::Write(filePath, text); }

std::optional<std::string> Helper::ReadText(const std::string& filePath) { return SaveFile::Read(filePath); }

void Helper::DeleteFile(const std::string& filePath) {
  try {
    if (std::filesystem::is_regular_file(filePath)) std::filesystem::remove(filePath);
  } catch (const std::filesystem::filesystem_error& failure) {
    Dev::Logger::LogError(std::string("Error in file deleting ") + failure.what());
  }
}

std::string Helper::GetMD5Hash(const std::string& s) { return Md5(s); }
