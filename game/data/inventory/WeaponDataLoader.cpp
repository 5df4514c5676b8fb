#include "game/data/inventory/WeaponDataLoader.h"

#include "game/data/progress/DataManager.h"
#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Content.h"

using Logic::Global::DataManager;

namespace {
constexpr float rechargeOfNoWeapon = 0.4f;

Ref<WeaponData> Wanted(Ref<WeaponData> data, const char* complaint) {
  if (!data) GameMessages::Warn(complaint);
  return data;
}
}  // namespace

int WeaponDataLoader::CurrentCatapult() const { return DataManager::instance->GetSelectedCatapult(); }
int WeaponDataLoader::CurrentCatapultUpgrade() const { return DataManager::instance->GetCurrentWeaponUpgrade(); }

Ref<WeaponData> WeaponDataLoader::DataByIndex(int index) const {
  return index >= 0 && index < GetPlayerCatapultsCount() ? playerWeapons[index] : nullptr;
}

int WeaponDataLoader::TypeToIndex(PlayerWeaponType type) const {
  for (int i = 0; i < GetPlayerCatapultsCount(); i++)
    if (playerWeapons[i]->playerWeaponType == type) return i;
  return -1;
}

int WeaponDataLoader::DataToIndex(Ref<WeaponData> data) const {
  auto found = std::find(playerWeapons.begin(), playerWeapons.end(), data);
  return found == playerWeapons.end() ? 0 : static_cast<int>(found - playerWeapons.begin());
}

int WeaponDataLoader::GetMaxUpgradeLevel(int weaponIndex) const {
  Ref<WeaponData> data = Wanted(DataByIndex(weaponIndex), "Sprite data cannot be loaded");
  return data ? data->GetMaxUpgradeLevel() : 0;
}

std::string WeaponDataLoader::GetSelectedCatapultName() const {
  Ref<WeaponData> data = CurrentWeaponData();
  return data ? data->prefabPath : "";
}

Ref<SceneObject> WeaponDataLoader::GetCurrentCatapultPrefab() const {
  Ref<WeaponData> data = CurrentWeaponData();
  return data ? data->Prefab() : nullptr;
}

float WeaponDataLoader::GetPlayerHPMultiplier() const {
  return GetPlayerHPMultiplier(CurrentWeaponData(), CurrentCatapultUpgrade());
}

float WeaponDataLoader::GetPlayerHPMultiplier(Ref<WeaponData> weapon, int upgradeLevel) const {
  Ref<WeaponData> data = Wanted(weapon, "HP data cannot be loaded");
  return data ? data->GetHPMultiplier(upgradeLevel) : 0;
}

ProjectileType WeaponDataLoader::GetDefaultProjectile() const { return CurrentWeaponData()->defaultProjectile; }

float WeaponDataLoader::GetDefaultProjectileRecharge() const {
  Ref<WeaponData> data = CurrentWeaponData();
  return data ? data->defaultProjectileRecharge : rechargeOfNoWeapon;
}

std::vector<ProjectileType> WeaponDataLoader::GetAvailableProjectilesForWeapon(int weaponIndex) const {
  Ref<WeaponData> data = DataByIndex(weaponIndex);
  return data ? data->availableProjectilesToShoot : std::vector<ProjectileType>();
}

Ref<WeaponData> WeaponDataLoader::GetEnemyData(const std::string& catapultName) {
  return Content::Load<WeaponData>("Weapon Data/Enemy/" + catapultName);
}

int WeaponDataLoader::GetGoldForDestroyUpgradeLevel(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(catapultName), "Sprite data cannot be loaded");
  return data ? data->GetGoldForDestroyUpgradeLevel(catapultLevel) : 1;
}

float WeaponDataLoader::GetEnemyHPMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(catapultName), "Sprite data cannot be loaded");
  return data ? data->GetHPMultiplier(catapultLevel) : -1;
}

float WeaponDataLoader::GetRamDamage(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(catapultName), "Ram damage data cannot be loaded");
  return data ? EntryOr(data->DamageAtTowerRam(), catapultLevel, 0) : 0;
}

float WeaponDataLoader::GetRamRadiusMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = GetEnemyData(catapultName);
  return data ? EntryOr(data->radiusAtRamExplosiveMultiplier, catapultLevel, 1) : 1;
}

float WeaponDataLoader::GetShootSpeedMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(catapultName), "Ram damage data cannot be loaded");
  return data ? data->GetSpeedMultiplier(catapultLevel) : 1;
}

int WeaponDataLoader::CorrectUpgradeLevelIfOutOfRange(const std::string& weaponName, int level) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(weaponName), "Sprite data cannot be loaded");
  int upgrades = data ? data->GetMaxUpgradeLevel() : 0;
  return std::max(0, std::min(level, upgrades - 1));
}

std::vector<ProjectileType> WeaponDataLoader::GetEnemysSpecialProjectiles(const std::string& catapultName) const {
  Ref<WeaponData> data = Wanted(GetEnemyData(catapultName), "Sprite data cannot be loaded");
  return data ? data->availableProjectilesToShoot : std::vector<ProjectileType>();
}
