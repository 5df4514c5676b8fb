#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/weapon/WeaponData.h"

// Where everybody asks for weapons. The player's go by their place in the list, the enemies' by their name and level,
// counted from 0. A missing record is reported and gives a neutral value.
class WeaponDataLoader : public Singleton<WeaponDataLoader> {
 public:
  // From the weakest to the strongest; the player's progress is saved by these places.
  std::vector<Ref<WeaponData>> playerWeapons;
  FIELDS(WeaponDataLoader, Singleton, playerWeapons)

  // The weapon in play: in a test drive that is not the selected one.
  int CurrentCatapult() const;
  int CurrentCatapultUpgrade() const;
  Ref<WeaponData> CurrentWeaponData() const { return DataByIndex(Selected()); }

  // Finding one
  int GetPlayerCatapultsCount() const { return static_cast<int>(playerWeapons.size()); }
  Ref<WeaponData> operator[](PlayerWeaponType weapon) const { return TypeToData(weapon); }
  Ref<WeaponData> DataByIndex(int index) const;  // nothing for a wrong index
  std::pair<Ref<WeaponData>, int> WeaponDataByIndex(int index) const { return {DataByIndex(index), UpgradeOf(index)}; }
  PlayerWeaponType IndexToType(int index) const { return At(index).playerWeaponType; }
  int TypeToIndex(PlayerWeaponType type) const;  // -1 when there is none
  Ref<WeaponData> TypeToData(PlayerWeaponType type) const { return DataByIndex(TypeToIndex(type)); }
  int DataToIndex(Ref<WeaponData> data) const;         // 0 when there is none
  int DataToIndexStrirng(Ref<WeaponData> data) const;  // by its name
  bool TryDataToIndex(Ref<WeaponData> data, int& index) const;
  int GetLastBoughtMostPowerfulWeaponIndex() const;  // of those sold for gold; -1 when there is none
  bool IsInPlayerBundle(int index) const { return At(index).isLoadedInBundle; }
  bool IsLoadedInBundle(int index) const;

  // Templates
  std::string GetCurrentCatapultName() const;  // the path
  std::string GetSelectedCatapultName() const;
  bool CheckCatapultCurrentName(const std::string& name) const;
  Ref<SceneObject> GetCurrentCatapultPrefab() const;
  Ref<SceneObject> GetPrefabCatapult(int catapult) const;
  Ref<SceneObject> GetPrefabCurrentCatapult(int /*catapult*/ = 0) const { return GetPrefabCatapult(Selected()); }

  // Sprites of parts and of debris, by their index in a SpriteSheet
  Ref<Sprite> GetPlayerCatapultSprite(int detailIndex) const;
  Ref<Sprite> GetPlayerCatapultSprite(int catapultIndex, int detailIndex, int catapultUpgrade) const;  // -1: as it is
  Ref<Sprite> GetPlayerCatapultSprite(Ref<WeaponData> data, int catapultUpgrade, int detailIndex) const;
  Ref<Sprite> GetEnemyCatapultSprite(const std::string& catapultName, int catapultLevel, int detailIndex) const;
  Ref<Sprite> GetPlayerDestroyedSprite(Ref<WeaponData> data, int upgrade, int debrisIndex) const;
  Ref<Sprite> GetPlayerDestroyedSprite(int catapultIndex, int catapultUpgrade, int debrisIndex) const;
  Ref<Sprite> GetPlayerDestroyedSprite(int catapultIndex, int debrisIndex) const;
  Ref<Sprite> GetPlayerDestroyedSprite(int debrisIndex) const;
  Ref<Sprite> GetEnemyDestroyedSprite(int debrisIndex, const std::string& catapultName, int catapultLevel) const;
  SpriteSheet GetAllSpritesForWeapon(int weaponIndex) const;
  SpriteSheet GetAllSpritesForWeapon(Ref<WeaponData> data, int upgrade) const;
  SpriteSheet GetAllBrokenSpritesForWeapon(Ref<WeaponData> data, int upgrade) const;

  // The player's upgrades
  virtual int GetMaxUpgradeLevel(int weaponIndex) const;  // how many it has
  int GetCurrentPlayerWeaponMaxUpgradeLevel() const { return GetMaxUpgradeLevel(Selected()); }
  float GetPlayerHPMultiplier() const;
  float GetPlayerHPMultiplier(int catapultIndex) const;
  float GetPlayerHPMultiplier(Ref<WeaponData> weapon, int upgradeLevel) const;
  float GetPlayerHPMultiplierUpdate(int index) const;  // of the selected weapon at that upgrade

  // The player's projectiles
  using Projectiles = std::vector<ProjectileType>;
  bool IsProjectileForCurrentWeapon(ProjectileType type) const;
  Projectiles GetAvailableProjectilesForWeapon() const { return GetProjectilesForWeapon(CurrentCatapult()); }
  Projectiles GetAvailableProjectilesForWeapon(int weaponIndex) const { return GetProjectilesForWeapon(weaponIndex); }
  Projectiles GetProjectilesForWeapon(int weaponIndex) const;
  int GetProjectilesCount(int weaponIndex) const {
    return static_cast<int>(At(weaponIndex).GetAvailableTypes().size());
  }
  ProjectileType GetProjectileForWeapon(int index) const {
    return GetProjectileForWeaponIndex(index, CurrentCatapult());
  }
  ProjectileType GetProjectileForWeaponIndex(int index, int catapult) const {
    return At(catapult).GetAvailableType(index);
  }
  ProjectileType GetDefaultProjectile() const { return GetDefaultProjectileForWeapon(CurrentCatapult()); }
  ProjectileType GetDefaultProjectileForWeapon(int weaponIndex) const { return At(weaponIndex).defaultProjectile; }
  float GetDefaultProjectileRecharge() const { return GetDefaultProjectileRecharge(Selected()); }
  float GetDefaultProjectileRecharge(int weaponIndex) const;
  float GetDefaultProjectileRecharge(Ref<WeaponData> data) const { return data->defaultProjectileRecharge; }
  // Where the shop shows it: with the first weapon that shoots it.
  bool TryFindWeaponToRedirectProjectile(ProjectileType target, int& weaponIndex, int& projectileIndex) const;

  // For the shop, at the upgrade that the player has. After the last one there is no next.
  Ref<Sprite> GetWeaponShopIcon(int index) const { return At(index).GetSprite(UpgradeOf(index)); }
  Ref<Sprite> GetNextUpgradeShopIcon(int index) const;
  Ref<Sprite> GetWeaponOriginalSprite(int indexSet, int levelUpdate) const {
    return At(indexSet).GetSprite(levelUpdate);
  }
  int GetCostWeapon(int /*index*/, int /*update*/) const { return 0; }
  int GetWeaponPurchaseCost(int index) const { return At(index).weaponPurchaseCost; }
  int GetWeaponUpgradeCost(int index) const { return At(index).GetWeaponUpgradeCost(UpgradeOf(index)); }
  int GetItemOpenLevel(int index) const { return At(index).itemOpenLevel; }
  bool NeedIAPBought(int index) const { return At(index).isIAPPurchase; }
  PurchaseType GetPurchaseType(int index) const { return At(index).purchaseType; }
  bool IsIAPBought(int index) const;
  int GetDefenceValueForShop(int weaponIndex, bool viaUpgrade) const;
  std::string GetWeaponDescription(int index) const { return At(index).shopDescriptionKeys.at(UpgradeOf(index)); }
  std::string GetNextUpgradeDescription(int index) const;
  std::string GetWeaponNameKey(int index) const { return At(index).itemNameKey; }

  // The enemies'
  static Ref<WeaponData> GetEnemyData(const std::string& catapultName);
  int GetGoldForDestroyUpgradeLevel(const std::string& catapultName, int catapultLevel) const;
  float GetEnemyHPMultiplier(const std::string& catapultName, int catapultLevel) const;
  float GetRamDamage(const std::string& catapultName, int catapultLevel) const;
  float GetRamRadiusMultiplier(const std::string& catapultName, int catapultLevel) const;
  float GetShootSpeedMultiplier(const std::string& catapultName, int catapultLevel) const;
  int CorrectUpgradeLevelIfOutOfRange(const std::string& weaponName, int level) const;
  Projectiles GetEnemysSpecialProjectiles(const std::string& catapultName) const;

 private:
  const WeaponData& At(int index) const { return *playerWeapons.at(index); }
  static int Selected();
  static int UpgradeOf(int index);
  bool HasNextUpgrade(int index) const { return UpgradeOf(index) + 1 < GetMaxUpgradeLevel(index); }
};
