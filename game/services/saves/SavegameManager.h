#pragma once
#include <cstdint>
#include <vector>

#include "game/core/util/Singleton.h"

struct Photo;

namespace Model {
struct SavegameData;

// Writes and reads snapshots of the progress. The game's own progress is neither collected into one nor replaced by
// one.
class SavegameManager : public Singleton<SavegameManager> {
  FIELDS(SavegameManager, Singleton)

 public:
  void SaveGameDataInFile() const;  // a new snapshot; throws when the file can't be written
  void SaveGameData(const Photo* /*photo*/) {}
  void CollectAllData(SavegameData& /*data*/) {}
  void ReadAllData(const SavegameData& /*data*/) {}
  // Both throw what can't be read.
  void LoadGameData(const std::vector<uint8_t>& byteArray);
  void LoadGameData(const std::string& jsonString);
};
}  // namespace Model
