/*
 * Declares the store of special tower weapons, where an index is the common key to the list of
 * records, the two progress vectors and the saved entries. Calls by type convert to an index and
 * go on to the call by index. Fixed properties are read straight from the record through At, which
 * throws on a wrong index. The getters for the current and the next upgrade look up the player's
 * level and hand it to the getters that take an upgrade.
 */
#pragma once
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "runtime/object/Component.h"

namespace Logic::Global {

// The big weapons for the tower's special slots, by their place in the list: which the player has, and how far
// upgraded. PlayerTowerManager holds and starts it.
class SpecialTowerWeaponsManager : public Component {
 public:
  using Data = TowerSpecialWeaponData;
  // Static, so listeners subscribe without an instance. DowngradeSpecialWeapon raises it once the
  // lower level is saved.
  static inline Event<> downgraded;  // a tower in play shows the lower upgrade at once

  // The order matters beyond this run: progress is saved under the index, so moving an entry would
  // give its saved purchase and upgrade to another weapon.
  std::vector<Ref<TowerSpecialWeaponData>> playerTowerSpecialWeapons;
  FIELDS(SpecialTowerWeaponsManager, Component, playerTowerSpecialWeapons)

  static std::string SpecialWeaponIsBoughtSaveString() { return "specialWeapon_buy_"; }
  // A prefix, to which the weapon's index is joined to make the saved key.
  static std::string SpecialWeaponUpgradeSaveString() { return "special_upgrade_"; }
  void InitializeData();
  void LoadWeaponProgressFrmPlayerPrefs();
  void LoadAllData();
  void SaveWeaponIsBought(int index) const;
  void SaveWeaponUpgrade(int index) const;
  void OverwriteData(const std::vector<int>& buy, const std::vector<int>& upgrade);

  // What the player has. The setters pass over what cannot be, and don't save.
  bool CheckWeaponIndex(int index) const { return index >= 0 && index < GetWeaponCount(); }
  // Tests just the upper bound, and throws if the weapon index is wrong. Where the index is in
  // doubt, call CheckWeaponIndex first.
  bool CheckWeaponUpgrade(int weaponIndex, int upgrade) const { return upgrade < GetWeaponMaxUpgrade(weaponIndex); }
  void SetWeaponIsBought(int index, int value);
  void SetWeaponUpgrade(int index, int value);
  int GetWeaponIsBought(int index) const { return specialWeaponIsBought.at(index); }
  // The type must be in the list: an unknown one becomes -1 and throws.
  // GetWeaponIsBoughtAndUpgraded answers false for it instead.
  int GetWeaponIsBought(TowerSpecialWeaponType type) const { return GetWeaponIsBought(SpecialWeaponTypeToIndex(type)); }
  bool GetWeaponIsBoughtAndUpgraded(TowerSpecialWeaponType type, int upgrade) const;
  int GetWeaponUpgrade(int index) const { return specialWeaponUpgrade.at(index); }
  // This and the next return copies, in the form that OverwriteData takes back.
  std::vector<int> GetAllWeaponIsBought() const { return specialWeaponIsBought; }
  std::vector<int> GetAllWeaponUpgrade() const { return specialWeaponUpgrade; }

  // The price is the caller's to take.
  void BuySpecialWeapon(int weaponIndex, bool isPrize);
  void BuySpecialWeapon(TowerSpecialWeaponType type, bool isPrize) {
    // An unknown type arrives as -1, which CheckWeaponIndex turns away, so nothing is bought.
    BuySpecialWeapon(SpecialWeaponTypeToIndex(type), isPrize);
  }
  void UpgradeSpecialWeapon(int weaponIndex);
  void UpgradeSpecialWeapon(TowerSpecialWeaponType type, int upgrade, bool isPrize);
  void DowngradeSpecialWeapon(int weaponIndex);
  // The number of levels and not the last one: a result of 4 means levels 0 to 3.
  int GetWeaponMaxUpgrade(int index) const { return At(index).GetMaxUpgradeLevel(); }
  int GetWeaponMaxUpgrade(TowerSpecialWeaponType type) const {
    return GetWeaponMaxUpgrade(SpecialWeaponTypeToIndex(type));
  }

  // Finding one
  int GetWeaponCount() const { return static_cast<int>(playerTowerSpecialWeapons.size()); }
  std::vector<TowerSpecialWeaponType> GetAllTypes() const;
  int SpecialWeaponTypeToIndex(TowerSpecialWeaponType type) const;  // -1 when there is none
  TowerSpecialWeaponType SpecialWeaponIndexToType(int index) const;
  int SpecialWeaponDataToIndex(Ref<Data> data) const;  // 0 when there is none
  bool TryDataToIndex(Ref<Data> data, int& index) const;
  Ref<Data> TypeToData(TowerSpecialWeaponType type) const;
  Ref<Data> GetDataScriptableByType(TowerSpecialWeaponType type) const { return TypeToData(type); }
  bool IsInPlayerBundle(int index) const { return At(index).isLoadedInBundle; }
  bool IsLoadedInBundle(int index) const;
  bool AnyNeededDataInBundle() const;

  // At an upgrade; beyond the last there is nothing, or a neutral value.
  Ref<Sprite> GetSpecialWeaponSpriteByIndex(int index, int upgrade) const;
  SpriteSheet GetAllWeaponsSprites(int index, int weaponUpgrade) const;
  SpriteSheet GetAllWeaponDestroyedSprites(int index, int weaponUpgrade) const;
  std::string GetSpecialWeaponDescriptionByIndex(int index, int upgrade) const;
  int GetWeaponAttackValue(int index, int upgrade) const;
  int GetWeaponDefenceValue(int index, int upgrade) const;
  float GetSpecialWeaponAccuracy(int index, int upgrade) const;
  float GetSpecialWeaponSpeed(int index, int upgrade) const;
  float GetSpecialWeaponHpMultiplier(int index, int upgrade) const;
  // Not guarded like the getters above: an upgrade without an entry in upgradeCosts throws.
  int GetSpecialWeaponUpgradeCost(int weaponIndex, int upgrade) const {
    return At(weaponIndex).upgradeCosts.at(upgrade);
  }

  // At the upgrade that the player has, and at the next
  Ref<Sprite> GetCurrentWeaponSprite(int i) const { return GetSpecialWeaponSpriteByIndex(i, GetWeaponUpgrade(i)); }
  // Null when the weapon is at its last upgrade, since there is no next one.
  Ref<Sprite> GetNextWeaponSprite(int i) const { return GetSpecialWeaponSpriteByIndex(i, GetWeaponUpgrade(i) + 1); }
  SpriteSheet GetAllCurrentWeaponSprites(int i) const { return GetAllWeaponsSprites(i, GetWeaponUpgrade(i)); }
  SpriteSheet GetAllCurrentWeaponDestroyedSprites(int i) const {
    return GetAllWeaponDestroyedSprites(i, GetWeaponUpgrade(i));
  }
  std::string GetCurrentWeaponDescription(int i) const {
    return GetSpecialWeaponDescriptionByIndex(i, GetWeaponUpgrade(i));
  }
  std::string GetNextWeaponDescription(int i) const {
    // Empty at the last upgrade, like the next sprite.
    return GetSpecialWeaponDescriptionByIndex(i, GetWeaponUpgrade(i) + 1);
  }
  int GetCurrentWeaponAttackValue(int i) const { return GetWeaponAttackValue(i, GetWeaponUpgrade(i)); }
  // Uses NextUpgradeOrLast, so that at the top level it repeats the present attack; a plain + 1
  // would fall outside and give 0.
  int GetNextWeaponAttackValue(int i) const { return GetWeaponAttackValue(i, NextUpgradeOrLast(i)); }
  int GetCurrentWeaponDefenceValue(int i) const { return GetWeaponDefenceValue(i, GetWeaponUpgrade(i)); }
  int GetNextWeaponDefenceValue(int i) const { return GetWeaponDefenceValue(i, NextUpgradeOrLast(i)); }
  float GetCurrentWeaponAccuracy(int i) const { return GetSpecialWeaponAccuracy(i, GetWeaponUpgrade(i)); }
  float GetCurrentWeaponSpeed(int i) const { return GetSpecialWeaponSpeed(i, GetWeaponUpgrade(i)); }
  float GetCurrentWeaponHpMultiplier(int i) const { return GetSpecialWeaponHpMultiplier(i, GetWeaponUpgrade(i)); }
  // Reads the entry at the level the player has now, not at the next one. At upgrade 2 that is
  // upgradeCosts[2].
  int GetSpecialWeaponUpgradeCost(int i) const { return GetSpecialWeaponUpgradeCost(i, GetWeaponUpgrade(i)); }
  int GetCurrentWeaponUpgradeCost(int i) const { return GetSpecialWeaponUpgradeCost(i); }

  // The same at every upgrade
  std::string GetItemNameKey(int index) const { return At(index).itemNameKey; }
  int GetSpecialWeaponPurchaseCostByIndex(int index) const { return At(index).buyCost; }
  int GetSpecialTowerWeaponItemOpenLevel(int index) const { return At(index).itemOpenLevel; }
  bool TowerWeaponNeedIAPBought(int index) const { return At(index).isIAPPurchase; }
  bool TowerWeaponIsIAPBought(int index) const;
  PurchaseType GetPurchaseType(int index) const { return At(index).purchaseType; }
  ProjectileType GetUsedProjectileTypes(int index) const { return At(index).usedProjectiles; }
  Ref<Sprite> GetWeaponSlotIcon(int index) const { return At(index).slotSprite; }
  Ref<Sprite> GetWeaponSpriteReplacer(int index) const { return At(index).spriteReplacer; }
  float GetWeaponActiveTime(int index) const { return At(index).activeTime; }
  float GetWeaponRechargeTime(int index) const { return At(index).rechargeTime; }
  Ref<SceneObject> GetSpecialWeaponPrefab(int index) const { return At(index).GetWeaponPrefab(); }
  Ref<SceneObject> GetSpecialWeaponShopPrefab(int index) const;

 private:
  // The common way to a record: at() throws on a wrong index, and the entry itself must not be
  // null.
  const Data& At(int index) const { return *playerTowerSpecialWeapons.at(index); }
  // The level is held at the last one. With 4 levels, upgrade 2 gives min(3, 3) = 3, and upgrade 3
  // gives min(4, 3) = 3.
  int NextUpgradeOrLast(int index) const {
    return std::min(GetWeaponUpgrade(index) + 1, GetWeaponMaxUpgrade(index) - 1);
  }

  // Both run parallel to playerTowerSpecialWeapons and are empty until InitializeData, so the
  // getters throw before that.
  std::vector<int> specialWeaponIsBought, specialWeaponUpgrade;
};

}  // namespace Logic::Global
