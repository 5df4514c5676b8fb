#include "game/data/records/weapon/WeaponData.h"

#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Content.h"

int WeaponData::GetGoldForDestroyUpgradeLevel(int upgrade) const {
  return EntryOr(goldForDestroyUpgradeLevel(), upgrade, 1, "Wrong index in goldForDestroyUpgradeLevel");
}

int WeaponData::GetWeaponDifficulty(int upgrade) const {
  return EntryOr(difficulty, upgrade, 1, "Wrong index in GetWeaponDifficulty");
}

float WeaponData::GetHPMultiplier(int upgrade) const {
  return EntryOr(weaponHPMultipliers(), upgrade, -1, "Wrong index for HP data loading");
}

// Most weapons have no speeds of their own, so a missing entry is no fault.
float WeaponData::GetSpeedMultiplier(int upgrade) const { return EntryOr(shootSpeedMultiplierPerLevel(), upgrade, 1); }

Ref<SceneObject> WeaponData::Prefab() const { return Content::LoadTemplate("Prefabs/Player/" + prefabPath); }
Ref<SceneObject> WeaponData::PrefabEnemy() const { return Content::LoadTemplate("Prefabs/Enemy/" + prefabPath); }
