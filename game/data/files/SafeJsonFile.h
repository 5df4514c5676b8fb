#pragma once
#include "game/data/files/SafeTextFile.h"
#include "runtime/storage/Json.h"

// One RECORD in a guarded file. Its owner reads it once at the start, and writes it whole after changes.
template <class T>
class SafeJsonFile : public SafeTextFile {
 public:
  // The full path. There is one way to write JSON here, whichever is asked for.
  explicit SafeJsonFile(std::filesystem::path filePath, bool /*useDefaultUtility*/ = false)
      : SafeTextFile(std::move(filePath)) {}

  void WriteSaveFile(const T& data) {
    if (std::optional<std::string> text = CheckFilePath() ? GetJsonString(data) : std::nullopt) WriteText(*text);
  }

  std::optional<T> ReadSaveFile() {
    std::optional<std::string> text = CheckFilePath() ? ReadText() : std::nullopt;
    return text ? GetData(*text) : std::nullopt;
  }

  std::optional<std::string> GetJsonString(const T& data) const try {
    return ToJson(data);
  } catch (const std::exception& error) {
    LogFailure("Error in converting to string: ", error);
    return std::nullopt;
  }

  std::optional<T> GetData(const std::string& jsonString) const try {
    return FromJson<T>(jsonString);
  } catch (const std::exception& error) {
    LogFailure("Error in converting to data: ", error);
    return std::nullopt;
  }
};
