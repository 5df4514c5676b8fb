/*
 * Finds the drawings of a land, by season or by level, and the pieces of its islands by a name
 * that all lands share.
 */
#include "game/data/records/scenery/Battlefield.h"

#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/BackgroundInteractiveData.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/SceneObject.h"

Ref<Battlefield> Battlefield::Of(GameSeason season) {
  return Content::Load<Battlefield>("Data/Battlefields/" + std::string(ToText(season)));
}

Ref<Battlefield> Battlefield::Of(const LevelData& level) {
  // A battlefield set on the level itself wins over that of its season.
  return level.battlefield ? level.battlefield : Of(level.daySeason);
}

std::string Battlefield::IslandName(const Sprite& piece) {
  const std::string& path = piece.Path();
  // Keeps the last two parts of the path: "Lands/Winter/Small/Turf" gives "Small/Turf". With a
  // single slash the inner search finds nothing, npos + 1 wraps to 0, and the whole path is kept.
  return path.substr(path.rfind('/', path.rfind('/') - 1) + 1);
}

Ref<Sprite> Battlefield::IslandPiece(const std::string& name) const {
  auto found = std::find_if(islands.begin(), islands.end(), [&](const auto& piece) { return IslandName(*piece) == name; });
  return found == islands.end() ? nullptr : *found;
}
