#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/weapon/WeaponData.h"

// Where everybody asks for weapons. The player's go by their place in the list, the enemies' by their name and level,
// counted from 0.
class WeaponDataLoader : public Singleton<WeaponDataLoader> {
 public:
  std::vector<Ref<WeaponData>>
      playerWeapons;  // from the weakest to the strongest; the player's progress is saved by these places
  FIELDS(WeaponDataLoader, Singleton, playerWeapons)

  // The player's
  int GetPlayerCatapultsCount() const { return static_cast<int>(playerWeapons.size()); }
  int CurrentCatapult() const;
  int CurrentCatapultUpgrade() const;
  Ref<WeaponData> CurrentWeaponData() const { return DataByIndex(CurrentCatapult()); }
  Ref<WeaponData> DataByIndex(int index) const;   // nothing for a wrong index
  int TypeToIndex(PlayerWeaponType type) const;   // -1 when there is none
  int DataToIndex(Ref<WeaponData> data) const;    // 0 when there is none
  int GetMaxUpgradeLevel(int weaponIndex) const;  // how many upgrades it has

  std::string GetSelectedCatapultName() const;
  bool CheckCatapultCurrentName(const std::string& name) const { return GetSelectedCatapultName() == name; }
  Ref<SceneObject> GetCurrentCatapultPrefab() const;
  float GetPlayerHPMultiplier() const;
  float GetPlayerHPMultiplier(Ref<WeaponData> weapon, int upgradeLevel) const;

  ProjectileType GetDefaultProjectile() const;
  float GetDefaultProjectileRecharge() const;
  std::vector<ProjectileType> GetAvailableProjectilesForWeapon(int weaponIndex) const;

  // The enemies'. A missing record is reported and gives a neutral value.
  static Ref<WeaponData> GetEnemyData(const std::string& catapultName);
  int GetGoldForDestroyUpgradeLevel(const std::string& catapultName, int catapultLevel) const;
  float GetEnemyHPMultiplier(const std::string& catapultName, int catapultLevel) const;
  float GetRamDamage(const std::string& catapultName, int catapultLevel) const;
  float GetRamRadiusMultiplier(const std::string& catapultName, int catapultLevel) const;
  float GetShootSpeedMultiplier(const std::string& catapultName, int catapultLevel) const;
  int CorrectUpgradeLevelIfOutOfRange(const std::string& weaponName, int level) const;
  std::vector<ProjectileType> GetEnemysSpecialProjectiles(const std::string& catapultName) const;
};
