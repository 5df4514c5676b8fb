#include "game/data/records/weapon/WeaponData.h"

#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"

namespace {
template <class T>
T EntryOr(const std::vector<T>& table, int upgrade, T otherwise, const char* complaint) {
  if (upgrade >= 0 && upgrade < static_cast<int>(table.size())) return table[upgrade];
  GameMessages::Warn(complaint);
  return otherwise;
}
}  // namespace

int WeaponData::GetGoldForDestroyUpgradeLevel(int upgrade) const {
  return EntryOr(goldForDestroyUpgradeLevel(), upgrade, 1, "Wrong index in goldForDestroyUpgradeLevel");
}

int WeaponData::GetWeaponDifficulty(int upgrade) const { return EntryOr(difficulty, upgrade, 1, "Wrong index in GetWeaponDifficulty"); }

float WeaponData::GetHPMultiplier(int upgrade) const {
  return EntryOr(weaponHPMultipliers(), upgrade, -1.0f, "Wrong index for HP data loading");
}

// Most weapons have no speeds of their own, so a missing entry is no fault.
float WeaponData::GetSpeedMultiplier(int upgrade) const {
  const std::vector<float>& speeds = shootSpeedMultiplierPerLevel();
  return upgrade >= 0 && upgrade < static_cast<int>(speeds.size()) ? speeds[upgrade] : 1;
}

Ref<SceneObject> WeaponData::Prefab() const { return Content::LoadTemplate("Prefabs/Player/" + prefabPath); }
Ref<SceneObject> WeaponData::PrefabEnemy() const { return Content::LoadTemplate("Prefabs/Enemy/" + prefabPath); }
