/*
 * Answers questions about a siege weapon by upgrade: rewards, health, speed, price and art. Gold,
 * health and speed go through accessors that may switch to the abTestData record, while the rest
 * is read from this one. Sprites come from one of two sets of sheet names, chosen by
 * useSpriteAtlases.
 */
#include "game/data/records/weapon/WeaponData.h"

#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Content.h"

void WeaponData::OnLoaded() {
  SpriteSheet::GiveLooks(atlsesFullNames, atlsesDestroyedNames);
  SpriteSheet::GiveLooks(fullPartsAtlas, brokenPartsAtlas);
  // GetMaxUpgradeLevel counts atlsesFullNames, so that list takes the length of the parts list in
  // use: 4 part sheets make 4 upgrades.
  if (useSpriteAtlases) atlsesFullNames.resize(fullPartsAtlas.size());
}

int WeaponData::GetGoldForDestroyUpgradeLevel(int upgrade) const {
  return EntryOr(GoldForDestroyUpgradeLevel(), upgrade, 1, "Wrong index in goldForDestroyUpgradeLevel");
}

// Stays with this record's own table even while abTest is on.
int WeaponData::GetWeaponDifficulty(int upgrade) const {
  return EntryOr(difficulty, upgrade, 1, "Wrong index in GetWeaponDifficulty");
}

float WeaponData::GetHPMultiplier(int upgrade) const {
  // A wrong index gives -1 here, not 1 as for gold and difficulty, and health multiplied by it
  // turns negative.
  return EntryOr(WeaponHPMultipliers(), upgrade, -1, "Wrong index for HP data loading");
}

// Most weapons have no speeds of their own, so a missing entry is no fault.
float WeaponData::GetSpeedMultiplier(int upgrade) const { return EntryOr(ShootSpeedMultiplierPerLevel(), upgrade, 1); }

int WeaponData::GetCostToTargetUpgrade(int upgrade) const { return CostToUpgrade(weaponUpgradeCost, upgrade); }
Ref<Sprite> WeaponData::GetSprite(int upgrade) const {
  return Art().Icon("Sprites/WeaponIcons/", iconPath.at(upgrade));
}

std::string WeaponData::GetAtlasPath(int upgrade) const { return EntryOr(atlsesFullNames, upgrade, ""); }
std::string WeaponData::GetDestroyedAtlasPath(int upgrade) const { return EntryOr(atlsesDestroyedNames, upgrade, ""); }

SpriteSheet WeaponData::FullSprites(int upgrade) const {
  // The indexer counts levels from 1, so upgrade 0 asks for level 1. Past the end it yields the
  // last sheet, while GetAtlasPath yields an empty name.
  return Art().Sheet("", useSpriteAtlases ? FullPartsAtlas()[upgrade + 1] : GetAtlasPath(upgrade));
}

SpriteSheet WeaponData::DestroyedSprites(int upgrade) const { return Art().Sheet("", DestroyedSheetName(upgrade)); }
// Goes round Art(), so the bundle fields have no say in where this sheet is found.
SpriteSheet WeaponData::PackagedDestroyedSprites(int upgrade) const { return SpriteSheet(DestroyedSheetName(upgrade)); }

std::string WeaponData::DestroyedSheetName(int upgrade) const {
  return useSpriteAtlases ? BrokenPartsAtlas()[upgrade + 1] : GetDestroyedAtlasPath(upgrade);
}

Ref<SceneObject> WeaponData::GetPrefabCatapult() const {
  if (!prefabCatapult) GameMessages::Warn("Wrong catapult  prefab at ");
  // A missing prefab is reported but still returned as null, so the caller has to check.
  return prefabCatapult;
}

// Both sides share prefabPath; the caller picks the folder by choosing between this and
// PrefabEnemy.
Ref<SceneObject> WeaponData::Prefab() const { return Content::LoadTemplate("Prefabs/Player/" + prefabPath); }
Ref<SceneObject> WeaponData::PrefabEnemy() const { return Content::LoadTemplate("Prefabs/Enemy/" + prefabPath); }
