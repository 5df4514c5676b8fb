/*
 * Turns a sheet's path into the sprites of its parts: the look is cut from the path, the part
 * names are read from the SVG drawing, and a part's sprite is loaded and asked for in that look.
 * An index below 1000 is a place in the drawing; from 1000 on it leads into a list, shared by all
 * sheets, of sprites that IndexOf has registered.
 */
#include "game/data/records/SpriteSheet.h"

#include <map>

#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/SpriteSource.h"

namespace {
constexpr int firstOwnIndex = 1000;  // no drawing has so many parts
// Only ever appended to, so an index once given keeps leading to the same sprite.
std::vector<Ref<Sprite>> spritesWithOwnIndex;

void GiveSheetsLooks(std::vector<std::string>& sheets, bool destroyed) {
  for (int upgrade = 0; std::string & sheet : sheets) {
    // A name that already has '@' keeps its own look. An empty one is skipped but still counts as
    // an upgrade, so the sheets after it keep their numbers.
    if (!sheet.empty() && sheet.find('@') == std::string::npos) sheet += SpriteLook{upgrade, destroyed}.Suffix();
    upgrade++;
  }
}
}  // namespace

int SpriteSheet::PlaceOf(const std::string& partName) const {
  return static_cast<int>(std::ranges::find(PartNames(), partName) - PartNames().begin());
}

int SpriteSheet::IndexOf(Ref<Sprite> sprite) {
  if (!sprite) return -1;
  auto known = std::find(spritesWithOwnIndex.begin(), spritesWithOwnIndex.end(), sprite);
  // The place is worked out before push_back, which may invalidate the iterator. A known sprite
  // gets its old index again; the third new one gets 1002.
  int place = static_cast<int>(known - spritesWithOwnIndex.begin());
  if (known == spritesWithOwnIndex.end()) spritesWithOwnIndex.push_back(sprite);
  return firstOwnIndex + place;
}

void SpriteSheet::GiveLooks(std::vector<std::string>& whole) { GiveSheetsLooks(whole, false); }

void SpriteSheet::GiveLooks(std::vector<std::string>& whole, std::vector<std::string>& destroyed) {
  GiveSheetsLooks(whole, false);
  GiveSheetsLooks(destroyed, true);
  if (!destroyed.empty()) return;
  // The names in whole carry their looks by now, so the x makes "Units/Cannon@2" into
  // "Units/Cannon@2x". Empty names stay empty, which keeps both tables aligned.
  for (const std::string& sheet : whole) destroyed.push_back(sheet.empty() ? sheet : sheet + "x");
}

int SpriteSheet::Count() const { return static_cast<int>(PartNames().size()); }

Ref<Sprite> SpriteSheet::operator[](int index) const {
  if (path.empty() || index < 0) return nullptr;
  if (index < firstOwnIndex) return index < Count() ? GetSprite(PartNames()[index]) : nullptr;
  size_t place = static_cast<size_t>(index - firstOwnIndex);
  if (place >= spritesWithOwnIndex.size()) return nullptr;
  // CutFrom shortens the string it is given, so it works on a copy. Only the look is used here,
  // since the sprite may belong to another drawing.
  std::string drawing = path;
  return spritesWithOwnIndex[place]->InLook(SpriteLook::CutFrom(drawing));
}

Ref<Sprite> SpriteSheet::GetSprite(const std::string& partName) const {
  const std::vector<std::string>& names = PartNames();
  if (std::find(names.begin(), names.end(), partName) == names.end()) return nullptr;
  std::string drawing = path;
  SpriteLook look = SpriteLook::CutFrom(drawing);
  return Content::Load<Sprite>(drawing + "/" + partName)->InLook(look);
}

std::vector<Ref<Sprite>> SpriteSheet::Sprites() const {
  std::vector<Ref<Sprite>> sprites;
  for (const std::string& name : PartNames()) sprites.push_back(GetSprite(name));
  return sprites;
}

const std::vector<std::string>& SpriteSheet::PartNames() const {
  static std::map<std::filesystem::path, std::vector<std::string>> known;
  std::string drawing = path;
  // With the look cut off, all upgrades of a drawing share one entry.
  SpriteLook::CutFrom(drawing);
  std::filesystem::path file = Content::FileOf(path.starts_with("Sprites/") ? "" : "Sprites", drawing + ".svg");
  // Each file is looked up on disk once; a missing one is remembered as an empty list. Entries of
  // a std::map stay where they are, so a returned reference remains valid when more drawings are
  // added.
  auto [entry, isNew] = known.try_emplace(file);
  if (isNew && std::filesystem::is_regular_file(file)) entry->second = SpriteSource::Parts(file);
  return entry->second;
}
