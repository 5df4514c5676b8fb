#pragma once
#include <map>

#include "game/combat/part/skin/IPart.h"
#include "game/data/records/SpriteSheet.h"
#include "game/modes/tank/player/looks/TankSpriteProvider.h"

class WeaponData;

// Finds the sprites of a tank's parts by their names and a level, or those of a weapon by their indices.
// A group "Hull" of the drawing serves each level from 1 on, in the look of that upgrade; a group "Hull-01-02" serves
// just the levels that it names.
class WeaponSpriteProvider : public TankSpriteProvider {
 public:
  static constexpr char UpgradeSeparator = '-';
  static std::string ValidatePartName(const std::string& name) { return Logic::Part::ValidatePartName(name); }

  WeaponSpriteProvider(int upgrade, const SpriteSheet& atlas, const SpriteSheet& brokenAtlas);  // by name
  WeaponSpriteProvider(const WeaponData& weapon, int upgrade);                                  // by index
  WeaponSpriteProvider(std::vector<Ref<Sprite>> sprites, std::vector<Ref<Sprite>> brokenSprites);

  int Upgrade() const { return upgrade; }
  void SetUpgrade(int level) { upgrade = level; }

  Ref<Sprite> GetFullPartSpriteFor(const NamedPart& part) override { return Find(part, whole, broken, false); }
  Ref<Sprite> GetBrokenPartSpriteFor(const NamedPart& part) override { return Find(part, broken, whole, true); }
  void Dispose() { whole = broken = {}; }

 private:
  using SpritePerLevel = std::map<int, Ref<Sprite>>;
  using SpriteAtlasCache = std::map<std::string, SpritePerLevel>;
  struct Source {
    SpriteSheet atlas;
    std::vector<Ref<Sprite>> sprites;
    SpriteAtlasCache cache;
  };

  static SpriteAtlasCache NumberedSprites(const SpriteSheet& atlas);
  Ref<Sprite> Find(const NamedPart& part, const Source& primary, const Source& fallback, bool isBroken) const;
  Ref<Sprite> Named(const std::string& name, const Source& source, bool isBroken) const;

  Source whole, broken;
  bool useIndex = true;
  int upgrade = -1;
};
