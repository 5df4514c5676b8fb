/*
 * Turns snapshots into JSON and back with one stateless serializer. Saving writes a newly built
 * SavegameData next to the content folder; loading turns bytes into text, parses it and drops the
 * result, so only an exception tells the caller anything.
 */
#include "game/services/saves/SavegameManager.h"

#include "game/services/saves/snapshot/JSONSerializer.h"
#include "game/services/saves/snapshot/SavegameData.h"
#include "runtime/content/Content.h"
#include "runtime/storage/SaveFile.h"

namespace Model {
namespace {
constexpr JSONSerializer<SavegameData> serializer;
}

void SavegameManager::SaveGameDataInFile() const {
  SaveFile::Write(Content::Folder().parent_path() / "ZELK_SAVED_DATA.json",
                  serializer.GenerateString(SavegameData(), true));
}

void SavegameManager::LoadGameData(const std::vector<uint8_t>& byteArray) {
  LoadGameData(serializer.DecodeBinary(byteArray));
}

void SavegameManager::LoadGameData(const std::string& jsonString) { serializer.ParseString(jsonString); }
}  // namespace Model
