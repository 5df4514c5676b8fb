/*
 * Keeps which towers and tower weapons the player owns, how far each tower is upgraded and what is
 * mounted where. The lists of records come first, and the vectors of progress run parallel to
 * them, so one index picks both the record and its progress. Mounted weapons aren't kept here but
 * in the slots of the TowerData records themselves, as indices into the weapon lists. OnStart must
 * run before the progress is read, since it sizes those vectors and fills them from the save.
 * After that, changes come through the equip, buy and overwrite methods, which check a value, set
 * it and then write it to the save.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/level/GameSeason.h"
#include "game/data/records/weapon/TowerData.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"

class BonusLevelData;

namespace Logic::Global {

class SpecialTowerWeaponsManager;

// One entry of seasonSettings, tying a parapet sprite to a season. An entry whose season isn't set
// counts as summer.
struct TowerSeasonSettings {
  GameSeason targetSeason = GameSeason::Summer;
  Ref<Sprite> parapetSprite;
  RECORD(targetSeason, parapetSprite)
};

// The player's towers and the weapons on them, each by its place in its list. Tower weapons are counted: every tower
// may mount as many as the player owns. An empty slot holds 999. Operations that begin with Set don't save.
class PlayerTowerManager : public Singleton<PlayerTowerManager> {
 public:
  Ref<SpecialTowerWeaponsManager> specialTowerWeapons;
  // The position in this list is also the number in the saved keys. Inserting or reordering towers
  // would therefore hand the saved progress of one tower to another; new ones belong at the end.
  std::vector<Ref<TowerData>> playersTowers;
  // Slots and saved counts refer to weapons by their position here, so this order has to stay
  // stable as well.
  std::vector<Ref<TowerWeaponData>> playerTowerWeapons;
  float nonCriticalPartInitialHealth = 140;
  float criticalPartInitialHealth = 160;
  std::vector<TowerSeasonSettings> seasonSettings;
  // The selected tower and the vectors of progress aren't in this list; they get their values from
  // the save in OnStart.
  FIELDS(PlayerTowerManager, Singleton, specialTowerWeapons, playersTowers, playerTowerWeapons,
         nonCriticalPartInitialHealth, criticalPartInitialHealth, seasonSettings)

  int PlayerSelectedTower = 0;

  // Loading, saving, and restoring a saved game
  void OnStart() override;
  // Sizes the vectors of progress to the lists of records and sets every entry to 0. Calling it
  // again drops the progress in memory until the Load methods have run.
  void InitializeData();
  void LoadSelectedTowerFromPlayerPrefs();
  void LoadTowerProgressFromPlayerPrefs();
  void LoadTowerWeaponDataFromPlayerPrefs();
  void LoadTowerSlotDataFromPlayerPrefs();
  void SavePlayerPrefsData();
  void OverwriteSelectedTower(int selected);
  void OverwriteTowerData(int index, int can, int bought, int upgrade, const std::vector<int>& slots,
                          const std::vector<int>& specialSlots);
  void RecheckIndexOutOfSave(int saveCount);  // towers that the saved game doesn't know begin anew
  // Entry i belongs to weapon i. A missing or negative entry becomes 0.
  void OverwriteWeaponData(const std::vector<int>& progress);

  // Finding a tower
  int GetPlayerTowerCount() const { return static_cast<int>(playersTowers.size()); }
  bool CheckTowerIndex(int index) const { return index >= 0 && index < GetPlayerTowerCount(); }
  int GetIndexByData(Ref<TowerData> data) const;  // 999 when there is none
  bool TryTowerDataToIndex(Ref<TowerData> data, int& index) const;
  // Gives null for a wrong index, for callers that can do without a tower. GetDataByIndex and
  // TowerAt throw std::out_of_range instead.
  Ref<TowerData> IndexToData(int index) const { return CheckTowerIndex(index) ? playersTowers[index] : nullptr; }
  Ref<TowerData> GetDataByIndex(int towerIndex) const { return playersTowers.at(towerIndex); }
  bool IsInPlayerBundle(int index) const { return TowerAt(index).isLoadedInBundle; }
  bool IsLoadedInBundle(int index) const;
  bool AnyNeededDataInBundle() const;

  // Owning towers. The price is the caller's to take.
  void SetSelectedTower(int value);
  // An index into playersTowers, not a tower's type.
  int GetSelectedTower() const { return PlayerSelectedTower; }
  bool EquipTower(int towerIndex);
  bool EquipTower(Ref<TowerData> data) { return EquipTower(GetIndexByData(data)); }
  void SetTowerCanBuy(int index, int value);
  void SetTowerIsBought(int index, int value);
  void SetTowerUpgrade(int index, int value);
  int GetTowerCanBuy(int index) const;
  int GetTowerIsBought(int index) const;
  // Returns a copy, so changing the result doesn't change what the player owns.
  std::vector<int> GetAllTowersIsBought() const { return towerIsBought; }
  int GetTowerUpgrade(int towerIndex) const;  // -1 for a wrong index
  // Data that isn't in the list becomes index 999, for which the overload by index answers -1;
  // here that is raised to 0, so an unknown tower looks like one without upgrades.
  int GetTowerUpgrade(Ref<TowerData> data) const { return std::max(0, GetTowerUpgrade(GetIndexByData(data))); }
  int GetMaxUpgrade(int index) const { return TowerAt(index).GetTowerMaxUpgradeLevel(); }
  int GetTowerIsBoughtAndUpgraded(Ref<TowerData> data, int upgrade) const;
  void BuyTower(int index, bool isPrize);
  // With every tower before it.
  void BuyTowerPack(int index, int upgrade, bool autuEquip) { BuyTowerPack(IndexToData(index), upgrade, autuEquip); }
  void BuyTowerPack(Ref<TowerData> data, int upgrade, bool autuEquip);
  void UpgradeTower(int index, bool sendMessage);
  void UpgradeTower(int index);  // in the shop
  void DownGradeTower(int index);

  // The tower in a level
  std::string GetCurrentPlayerTower() const { return TowerAt(PlayerSelectedTower).GetFullPrefabPath(); }
  int GetCurrentTowerUpgrade() const;
  float GetPlayerTowerHpMultiplier() const;
  float GetPartHealth(bool isCritical) const {
    return isCritical ? criticalPartInitialHealth : nonCriticalPartInitialHealth;
  }
  Ref<Sprite> GetPlayerTowerSprite(int detailIndex) const;
  Ref<Sprite> GetPlayerTowerSprite(const std::string& detailName) const;
  Ref<Sprite> GetPlayerTowerSprite(int detailIndex, int towerTypeIndex, int towerUpgrageIndex) const;
  Ref<Sprite> GetPlayerTowerSprite(Ref<TowerData> data, int towerUpgrade, int detailIndex) const;
  Ref<Sprite> GetSeasonParapetSprite(GameSeason season) const;

  // A tower in the shop, at the upgrade that the player has. After the last one there is no next.
  Ref<Sprite> GetSpriteForShop(int index) const { return GetSpriteForShop(index, GetTowerUpgrade(index)); }
  Ref<Sprite> GetSpriteForShop(int index, int upgrade) const { return TowerAt(index).GetSpriteForShop(upgrade); }
  // The lists of keys need an entry for each upgrade that a tower can have, starting with upgrade
  // 0; a shorter list makes at() throw.
  std::string GetTowerDescription(int i) const { return TowerAt(i).shopDescriptionKeys.at(GetTowerUpgrade(i)); }
  std::string GetTowerItemNameKey(int i) const { return TowerAt(i).itemNameKey.at(GetTowerUpgrade(i)); }
  // Read at the upgrade that the player has now: at upgrade 1 this is entry 1, the second in the
  // list.
  int GetTowerUpgradeCost(int i) const { return TowerAt(i).towerUpgradeCost.at(GetTowerUpgrade(i)); }
  int GetDefenceValueForShop(int index, bool nextUpgrade) const;
  Ref<Sprite> GetNextUpgradeShopIcon(int index) const;
  std::string GetNextUpgradeDescription(int index) const;
  bool GetTowerUnlockByLevel(int index) const { return TowerAt(index).useOnlyLevelUnlock; }
  // The price of the tower itself; the prices of its upgrades are in towerUpgradeCost.
  int GetTowerPurchaseCost(int index) const { return TowerAt(index).towerCost; }
  int GetItemOpenLevel(int index) const { return TowerAt(index).itemOpenLevel; }

  // The slots
  using WeaponTypes = std::vector<TowerWeaponType>;
  using SpecialTypes = std::vector<TowerSpecialWeaponType>;
  int GetTowerSlotCount(int towerIndex) const { return TowerAt(towerIndex).GetSlotCount(); }
  int GetTowerSpecialSlotCount(int towerIndex) const { return TowerAt(towerIndex).GetSpecialSlotCount(); }
  int GetCurrentTowerSlotCount() const { return GetTowerSlotCount(PlayerSelectedTower); }
  int GetCurrentTowerSpecialSlotCount() const { return GetTowerSpecialSlotCount(PlayerSelectedTower); }
  // Counts ordinary and special slots together; bothTypes becomes true only if the tower has at
  // least one of each.
  int GetTotalSlotCount(int towerIndex, bool& bothTypes) const;
  WeaponTypes GetAllWeaponsForTowerSlot(int towerIndex, int slotIndex) const;
  WeaponTypes GetAllWeaponsForCurrentTowerSlot(int slotIndex) const;
  WeaponTypes GetAllPossibleWeapons(int towerIndex) const;
  SpecialTypes GetAllSpecialWeaponsForTowerSlot(int towerIndex, int slotIndex) const;
  bool IsWeaponForCurrentTower(TowerWeaponType type) const;
  // The type doesn't matter, because a special slot takes every special weapon; one such slot on
  // the tower is enough.
  bool IsSpecialWeaponForCurrentTower(TowerSpecialWeaponType) const { return GetCurrentTowerSpecialSlotCount() > 0; }

  // What stands in them
  void SetSlotEquipedWeapon(int tower, int slot, int value);
  void SetSpecialSlotEquipedWeapon(int tower, int slot, int value);
  int GetSlotEquipedWeapon(int tower, int slot) const { return TowerAt(tower).GetEquipedWeapon(slot); }
  int GetSpecialSlotEquipedWeapon(int tower, int slot) const { return TowerAt(tower).GetEquipedSpecialWeapon(slot); }
  // Looks at the first special slot only, and gives 999 if that is empty or the tower has no
  // special slots.
  int GetAnySpecialEquipedWeapon(int tower) const;
  std::vector<int> GetAllSlotData() const { return GetAllSlotData(PlayerSelectedTower); }
  // Entry i is the weapon index in slot i, with 999 for an empty slot, so positions still match
  // the slots.
  std::vector<int> GetAllSlotData(int towerIndex) const;
  std::vector<int> GetAllSpecialSlotData(int towerIndex) const;
  TowerWeaponType GetEquipedWeaponType(int slotIndex) const;
  // Gives a vector with exactly one entry, which is TowerWeaponType::None for an empty slot.
  WeaponTypes GetEquipedWeaponType(int towerIndex, int slotIndex) const;
  SpecialTypes GetEquipedSpecialWeaponType(int towerIndex, int slotIndex) const;
  // True when something has changed. By type: into the first free slot of the selected tower that takes it.
  bool EquipWeapon(TowerWeaponType type);
  bool EquipWeapon(int towerIndex, int slotIndex, int weaponIndex);
  bool EquipSpecialWeapon(TowerSpecialWeaponType type);
  // Fails when that weapon already stands in a special slot of this tower; unlike tower weapons,
  // special ones aren't counted here.
  bool EquipSpecialWeapon(int towerIndex, int slotIndex, int weaponIndex);
  void UnequipWeapon(int towerIndex, int slotIndex);
  void UnequipSpecialWeapon(int towerIndex, int slotIndex);
  void WeaponDestroyed(int slotIndex);  // the player loses that copy for good
  // Where the shop shows a weapon: on the tower nearest to the selected one, or with totalSelect to the first.
  bool FindTowerSlotToRedirect(Ref<TowerWeaponData> data, int& towerIndex, int& slotIndex, int& weaponIndex,
                               bool totalSelect) const;
  bool FindTowerSpecialSlotToRedirect(Ref<TowerSpecialWeaponData> data, int& towerIndex, int& slotIndex,
                                      int& weaponIndex, bool totalSelect, bool requestSorted) const;

  // Owning tower weapons
  int GetTotalWeaponCount() const { return static_cast<int>(playerTowerWeapons.size()); }  // kinds
  // Copies owned, whether mounted or not. Throws for a wrong index, 999 included, so check for an
  // empty slot first.
  int GetWeaponCountByIndex(int weaponIndex) const { return weaponProgress.at(weaponIndex); }
  std::vector<int> GetAllWeaponCounts() const { return weaponProgress; }
  void SetWeaponProgress(int index, int value);
  void BuyWeapon(int weaponIndex);
  void AddAmountPrizeWeapon(int weaponIndex, int amount);
  void AddWeaponsAsPrize(TowerWeaponType type, int count);
  int WeaponTypeToIndex(TowerWeaponType type) const;  // -1 when there is none
  // An unknown type gives 0, which is also the index of the first weapon. Use WeaponTypeToIndex
  // where the two must be told apart.
  int TypeToIndex(TowerWeaponType type) const { return std::max(0, WeaponTypeToIndex(type)); }
  TowerWeaponType WeaponIndexToType(int index) const;
  Ref<TowerWeaponData> WeaponTypeToData(TowerWeaponType type) const;
  bool TryDataToIndex(Ref<TowerWeaponData> data, int& index) const;

  // A tower weapon in the shop
  Ref<Sprite> GetWeaponSpriteByIndex(int index) const { return WeaponAt(index).spriteForShop(); }
  Ref<Sprite> GetSpriteByType(TowerWeaponType type) const;
  std::string GetWeaponDescriptionByIndex(int index) const { return WeaponAt(index).weaponDescriptionKey; }
  std::string GetWeaponItemNameKeyByIndex(int index) const { return WeaponAt(index).itemNameKey; }
  int GetWeaponCostByIndex(int index) const { return WeaponAt(index).costForShop; }
  int GetTowerWeaponItemOpenLevel(int index) const { return WeaponAt(index).itemOpenLevel; }
  bool TowerWeaponNeedIAPBought(int index) const { return WeaponAt(index).isIAPPurchase; }
  bool TowerWeaponIsIAPBought(int itemIndex) const;
  PurchaseType GetPurchaseType(int index) const { return WeaponAt(index).purchaseType; }
  int GetWeaponDamageValue(int index) const { return WeaponAt(index).weaponDamageValue; }

  // Templates; an empty slot has none
  Ref<SceneObject> GetWeaponPrefabByType(TowerWeaponType type) const;
  Ref<SceneObject> GetWeaponPrefabForSlot(int slotIndex) const;
  Ref<SceneObject> GetSpecialWeaponPrefabForSlot(int slotIndex) const;
  Ref<SceneObject> GetWeaponPrefabForShop(int weaponIndex) const;
  Ref<SceneObject> GetWeaponPrefabForSlotShop(int towerIndex, int slotIndex) const;
  Ref<SceneObject> GetWeaponPrefabForSlotShop(int slotIndex) const {
    return GetWeaponPrefabForSlotShop(PlayerSelectedTower, slotIndex);
  }
  // What a level has to keep ready, an entry for each mounted weapon.
  std::vector<ProjectileType> GetTowerWeaponsProjectileTypes() const;
  std::vector<ProjectileType> GetTowerWeaponsProjectileTypesForBonusLevel(Ref<BonusLevelData> levelData) const;

 private:
  // Const applies to the manager, not to the record: the reference can be written through, and
  // that is how the slots are changed. A wrong index throws.
  TowerData& TowerAt(int index) const { return *playersTowers.at(index); }
  const TowerWeaponData& WeaponAt(int index) const { return *playerTowerWeapons.at(index); }
  // Upgrades count from 0, and the maximum is treated as their number. With a maximum of 3,
  // upgrade 1 has a next one (2 < 3) but upgrade 2 has none (3 < 3 is false).
  bool HasNextUpgrade(int index) const { return GetTowerUpgrade(index) + 1 < GetMaxUpgrade(index); }
  // Counts on one tower only, since the same copy may be mounted on several towers at once.
  int CountMounted(int tower, int weaponIndex) const;
  // Empties slots, last ones first to go, until the tower mounts no more copies than the player
  // owns, and saves each slot it empties.
  void UnequipSurplus(int tower, int weaponIndex);
  // Tower indices ordered by how far they are from the selected tower, or from tower 0 with
  // totalSelect.
  std::vector<int> TowersByDistance(bool totalSelect) const;

  void SaveTowerCanBuy(int index) const;
  void SaveTowerIsBought(int index) const;
  void SaveTowerUpgrade(int index) const;
  void SaveWeaponProgress(int index) const;
  void SaveSlot(int tower, int slot) const;
  void SaveSpecialSlot(int tower, int slot) const;

  // Parallel to playersTowers. The first two hold 0 or 1 as the flags are saved; the third holds
  // the upgrade, starting at 0.
  std::vector<int> towerCanBuy, towerIsBought, towerUpgrade;
  // Parallel to playerTowerWeapons, and not negative, because SetWeaponProgress ignores negative
  // values.
  std::vector<int> weaponProgress;  // copies owned
};

}  // namespace Logic::Global
