/*
 * Turns an upgrade index into a special weapon's price, icon and sprite sheets, and loads its two
 * prefabs. Art goes through the bundle fields, prefabs straight through Content.
 */
#include "game/data/records/weapon/TowerSpecialWeaponData.h"

#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Content.h"

int TowerSpecialWeaponData::GetCostToTargetUpgrade(int upgrade) const { return CostToUpgrade(upgradeCosts, upgrade); }

Ref<Sprite> TowerSpecialWeaponData::GetWeaponSprite(int upgrade) const {
  return Art().Icon("Sprites/TowerSpecialWeaponIcons/", iconPath.at(upgrade));
}

SpriteSheet TowerSpecialWeaponData::GetWeaponSpriteAtlas(int upgrade) const {
  return Art().Sheet(wholeFolder, spritesPerUpgrade.at(upgrade));
}

// Reads both sheet tables at the same index, so an upgrade needs an entry in each or at() throws.
SpriteSheet TowerSpecialWeaponData::GetWeaponDestroyedSpriteAtlas(int upgrade) const {
  return Art().DestroyedSheet(wholeFolder, spritesPerUpgrade.at(upgrade), "Sprites/TowerSpecialWeapon/Destroyed/",
                              destroyedSpritesPerUpgrade.at(upgrade));
}

Ref<SceneObject> TowerSpecialWeaponData::GetWeaponPrefab() const {
  return Content::LoadTemplate("Prefabs/Castles/SpecialWeapons/" + prefabName);
}

// The shop model has its own folder and its own name, independent of prefabName.
Ref<SceneObject> TowerSpecialWeaponData::GetWeaponShopPrefab() const {
  return Content::LoadTemplate("Prefabs/Castles/SpecialWeaponsShop/" + prefabNameShop);
}
