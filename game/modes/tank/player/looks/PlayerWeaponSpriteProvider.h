/*
 * Answers for whole and broken parts from two separate sheets, each by the part's name alone. A
 * name missing in one sheet is not sought in the other.
 */
#pragma once
#include "game/combat/part/skin/IPart.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tank/player/looks/TankSpriteProvider.h"

// Finds the sprites of a main weapon by the names of its parts, in the atlases of one level.
class PlayerWeaponSpriteProvider : public TankSpriteProvider {
 public:
  PlayerWeaponSpriteProvider(SpriteSheet whole, SpriteSheet broken)
      : spritesAtlas(std::move(whole)), brokenSpritesAtlas(std::move(broken)) {}
  // The level is used as the index into both lists as it stands, with nothing taken off, so it
  // must be valid in each.
  PlayerWeaponSpriteProvider(const WeaponData& weapon, int level)
      : PlayerWeaponSpriteProvider(Load(weapon, weapon.FullPartsAtlas()[level]),
                                   Load(weapon, weapon.BrokenPartsAtlas()[level])) {}

  Ref<Sprite> GetFullPartSpriteFor(const NamedPart& part) override { return spritesAtlas.GetSprite(part.PartName()); }
  Ref<Sprite> GetBrokenPartSpriteFor(const NamedPart& part) override {
    return brokenSpritesAtlas.GetSprite(part.PartName());
  }

 private:
  // Static, because the delegating constructor calls it before the object's own members exist.
  static SpriteSheet Load(const WeaponData& weapon, const std::string& path) {
    return RecordArt{weapon.isLoadedInBundle, AssetBundleType::TANKMODE_PLAYER}.Sheet("", path);
  }

  SpriteSheet spritesAtlas, brokenSpritesAtlas;
};
