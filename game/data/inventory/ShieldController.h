/*
 * Joins the shield records with what the player has done with them, one index running through
 * shieldList and both state vectors. The inline getters only read, while buying, equipping and
 * upgrading change the state and save it. A wrong index is met in two ways: getters that use at
 * throw std::out_of_range, and those that ask Checked or Exists warn and return a default. Code
 * that calls the first kind must therefore have a valid index already, and a selection of NoItem
 * is not one.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/abilities/ShieldData.h"

namespace Logic::Global {

// The player's shields: which he owns, their upgrades, and the one that he takes into a level. It also holds those of
// the enemies. A shield's index is its place in shieldList; operations without one mean the selected shield.
class ShieldController : public Singleton<ShieldController> {
 public:
  static constexpr const char* ShieldUpgradeSaveString = "ShieldUpgrade_";
  static constexpr const char* upgradeUpdateSaveString = "ShieldUpgradeUpdateChecked";

  std::vector<Ref<SceneObject>> enemyShields;
  std::string shieldsResourcePath;
  std::vector<Ref<ShieldData>> shieldList;
  FIELDS(ShieldController, Singleton, enemyShields, shieldsResourcePath, shieldList)

  int PlayerSelectedShield = NoItem;
  bool upgradeUpdateChecked = false;  // the one grant of upgrades to early buyers is over

  void OnStart() override;
  // The setters refuse what can't be, and don't save.
  void SetSelectedShield(int value);
  void SetShieldProgress(int index, int value);
  void SetShieldUpgrade(int index, int value);
  void SaveSelectedShield();
  void SaveShieldProgress(int index);
  void SaveShieldUpgrade(int index);
  void SaveAllShieldData();
  void OverwriteShieldData(int selected, const std::vector<int>& progress, const std::vector<int>& upgrades,
                           int previousOverriden);

  // Finding one; where there is none, the index is 0
  int GetTotalShieldCount() const { return static_cast<int>(shieldList.size()); }
  bool CheckShieldIndex(int index) const { return IsIndexOf(shieldList, index); }
  ShieldType GetTypeByIndex(int index) const;
  ShieldType GetShieldType() const { return GetTypeByIndex(PlayerSelectedShield); }
  // An unknown type gives 0, which is also the index of the first shield; where the difference
  // matters, TypeToData gives nullptr instead.
  int GetIndexByType(ShieldType type) const { return std::max(0, Find(type)); }
  int GetIndexByData(Ref<ShieldData> data) const { return std::max(0, FirstIndexOf(shieldList, data)); }
  bool TryDataToIndex(Ref<ShieldData> data, int& index) const { return TryFindIndex(shieldList, data, index); }
  Ref<ShieldData> TypeToData(ShieldType type) const { return EntryOr(shieldList, Find(type), nullptr); }

  // Selecting; false when nothing has changed
  int GetSelectedShield() const { return PlayerSelectedShield; }
  // Always asks for the sound, and checks neither that the shield exists nor that it is owned.
  bool EquipShield(int shieldIndex) { return Equip(shieldIndex, true); }
  bool EquipShield(ShieldType type, bool needSound) { return Find(type) >= 0 && Equip(Find(type), needSound); }
  void ClearSlot();

  // Owning. Prices are the caller's to take.
  void BuyShield(int index);
  void BuyShieldPack(ShieldType type, int upgrade, bool needSound, bool autoEquip);
  // Throws for a wrong index, while the overload by type answers 0 for a type that is not in the
  // list.
  int IsShieldBought(int shieldIndex) const { return shieldBuyState.at(shieldIndex); }
  int IsShieldBought(ShieldType type) const { return EntryOr(shieldBuyState, Find(type), 0); }
  bool IsAllReflectShieldBought() const;
  bool IsAllDestroyerShieldBought() const;
  // Both lists are copies, in the form that OverwriteShieldData takes back.
  std::vector<int> GetAllShieldProgress() const { return shieldBuyState; }
  std::vector<int> GetAllShieldUpgrade() const { return shieldUpgradeState; }
  int GetShieldUpgrade(int shieldIndex) const;
  int GetCurrentShieldUpgrade() const { return GetShieldUpgrade(PlayerSelectedShield); }
  int GetShieldMaxUpgrade(int shieldIndex) const;
  void UpgradeShield(int shieldIndex);

  // For the shop
  Ref<Sprite> GetShieldSprite() const { return GetShieldSprite(PlayerSelectedShield); }
  Ref<Sprite> GetShieldSprite(int index) const;
  Ref<Sprite> GetShieldBigSprite(int index) const;
  Ref<Sprite> GetCurrentShieldBigSprite() const { return GetShieldBigSprite(PlayerSelectedShield); }
  std::string GetShieldDescription(int index) const { return shieldList.at(index)->shieldDescriptionKey; }
  std::string GetShieldItemNameKey(int index) const { return shieldList.at(index)->itemNameKey; }
  // A wrong index also gives 0, so 0 alone does not mean that the shield is free.
  int GetShieldCost(int index) const { return Checked(index) ? shieldList[index]->shieldCost : 0; }
  int GetUpgradeCostByIndex(int index) const;
  int GetItemOpenLevel(int index) const { return shieldList.at(index)->opensAtLevel; }
  bool NeedIAPBought(int index) const { return shieldList.at(index)->isIAPPurchase; }
  PurchaseType GetPurchaseType(int index) const { return shieldList.at(index)->purchaseType; }
  // Asks the store about the record's purchaseType; shieldBuyState plays no part, so the two
  // answers can differ.
  bool IsIAPBought(int index) const;
  int GetShieldDefenceValue(int shield, int upgrade) const { return shieldList.at(shield)->GetDefenceValue(upgrade); }
  // The answer comes back through barState and outValue, chosen from this shield's upgrade rows.
  void GetShopBarData(int shieldIndex, int upgrade, BarStates& barState, float& outValue, bool viaUpgrade) const {
    ChooseShopBar(shieldList.at(shieldIndex)->upgradeData, upgrade, viaUpgrade, barState, outValue);
  }

  // For a level; without a shield the times are -1
  float GetShieldActiveTime() const { return GetShieldActiveTime(PlayerSelectedShield); }
  // Depends on the upgrade that the player has now. Test for -1 before using the result as a
  // duration.
  float GetShieldActiveTime(int index) const;
  float GetShieldRechargeTime() const { return GetShieldRechargeTime(PlayerSelectedShield); }
  float GetShieldRechargeTime(int index) const;
  float GetShieldUpgradeTargetValue(int shieldIndex, int shieldUpgrade, const std::string& target) const {
    return shieldList.at(shieldIndex)->GetUpgradeTarget(shieldUpgrade, target);
  }
  Ref<SceneObject> GetShieldPrefab() const { return GetShieldPrefab(PlayerSelectedShield); }
  Ref<SceneObject> GetShieldPrefab(int index) const;
  Ref<SceneObject> GetShieldPrefab(ShieldType type) const;
  Ref<SceneObject> GetEnemyShieldPrefab(ShieldType type) const;

 private:
  // Gives the first match when several records share a type, so equipping by type reaches only
  // that one.
  int Find(ShieldType type) const;  // or -1
  // Both report a wrong index, each in its own words.
  bool Checked(int index) const;
  bool Exists(int index) const;
  bool Equip(int index, bool needSound);
  bool OwnsAll(bool (*isOfKind)(ShieldType)) const;
  void Own(int index);
  void RaiseUpgrade(int index, int upgrade);
  void AnnouncePurchase(int index);
  // Needs both an open grant and ownership, so shieldBuyState must be filled before this is asked.
  bool IsGrantDue(int index) const { return !upgradeUpdateChecked && shieldBuyState.at(index) == 1; }
  // Writes the flag to the store only when the grant was still open; a second call changes
  // nothing.
  void EndGrant();

  // Parallel to shieldList and sized in OnStart; until then both are empty and at throws. A record
  // added to the list later would have no entry here.
  std::vector<int> shieldBuyState, shieldUpgradeState;
  // Set at the end of OnStart, and holds back SaveAllShieldData until then.
  bool isLoaded = false;
};

}  // namespace Logic::Global
