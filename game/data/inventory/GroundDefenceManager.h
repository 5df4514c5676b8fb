#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/abilities/GroundDefenceData.h"

namespace Logic::Global {

// How many of each ground defence the player owns, and which stand in the four slots before his tower.
// A defence's index is its place in defenceList.
class GroundDefenceManager : public Singleton<GroundDefenceManager> {
 public:
  static constexpr const char* selectedSaveString = "SelecteddDefence_";
  static constexpr const char* progressSaveString = "DefenceCount_";
  static constexpr int unequipedSlot = NoItem;

  std::string mainPrefabPath = "Prefabs/GroundDefence/";
  std::vector<Ref<GroundDefenceData>> defenceList;
  FIELDS(GroundDefenceManager, Singleton, mainPrefabPath, defenceList)

  void OnStart() override;
  void SaveAllData();
  void OverwriteDefenceData(const std::vector<int>& selected, const std::vector<int>& progress);

  // Finding one; where there is none, the index is -1
  int GetDefencesCount() const { return static_cast<int>(defenceList.size()); }
  Ref<GroundDefenceData> Item(int index) const { return EntryOr(defenceList, index, nullptr); }
  Ref<GroundDefenceData> Item(GroundDefenceType type) const { return Item(TypeToIndex(type)); }
  int TypeToIndex(GroundDefenceType type) const;
  GroundDefenceType IndexToType(int index) const { return defenceList.at(index)->prefabType; }
  Ref<GroundDefenceData> TypeToData(GroundDefenceType type) const { return Item(type); }
  int DataToIndex(Ref<GroundDefenceData> data) const { return data ? TypeToIndex(data->prefabType) : -1; }
  bool TryDataToIndex(Ref<GroundDefenceData> data, int& index) const { return (index = DataToIndex(data)) >= 0; }

  // The stock. Prices are the caller's to take.
  int GetDefenceCount(int index) const { return EntryOr(defencesCount, index, -1); }
  std::vector<int> GetAllDefencesCount() const { return defencesCount; }
  void SetDefenceCount(int index, int count);  // without saving
  void BuyDefence(int index);
  void AddAmounPrizeDefend(int index, int amount);
  void AddDefenceAsPrize(GroundDefenceType type, int count) { AddAmounPrizeDefend(TypeToIndex(type), count); }

  // The slots
  int GetDefenceSlotCount() const { return slotCount; }
  bool CheckSlotIndex(int slot) const { return IsIndexBelow(slot, slotCount); }
  int GetSelectedDefenceIndex(int slot) const { return EntryOr(selectedDefences, slot, unequipedSlot); }
  std::vector<int> GetAllSelctedDefences() const { return selectedDefences; }
  void SetSelectedDefence(int slot, int index);  // without saving
  bool EquipDefence(int index);                  // into the first empty slot, if one is left in stock
  bool EquipDefence(GroundDefenceType type) { return EquipDefence(TypeToIndex(type)); }
  void UnequipDefence(int slot) { Place(slot, unequipedSlot); }
  // The one in this slot was destroyed; a spare takes its place.
  void UseDefence(int slot, int index);
  void UseDefence(int slot, GroundDefenceType type);
  Ref<SceneObject> GetPrefabFromResource(const std::string& name) const;
  Ref<SceneObject> GetDefencePrefabFromSlot(int slot) const;

  // For the shop
  Ref<Sprite> GetSpriteByType(GroundDefenceType type) const;
  Ref<Sprite> GetDefenceSprite(int index) const { return Item(index) ? Item(index)->GetDefenceSprite() : nullptr; }
  std::string GetDefenceDescription(int index) const { return defenceList.at(index)->GetItemDescription(); }
  std::string GetDefenceItemNameKey(int index) const { return defenceList.at(index)->GetItemItemNameKey(); }
  int GetDefenceCost(int index) const { return defenceList.at(index)->GetDefenceCost(); }
  int GetDefenceDamageValue(int index) const { return Item(index) ? Item(index)->GetDefenceInshopDamage() : -1; }
  int GetDefenceDefenceValue(int index) const { return Item(index) ? Item(index)->GetDefenceInshopDefence() : -1; }
  int GetItemOpenLevel(int index) const { return defenceList.at(index)->itemOpenLevel; }
  bool NeedIAPBought(int index) const { return defenceList.at(index)->isIAPPurchase; }
  PurchaseType GetPurchaseType(int index) const { return defenceList.at(index)->purchaseType; }
  bool IsIAPBought(int index) const;

 private:
  static constexpr int slotCount = 4;

  int SpareCount(int index) const;  // owned, and in no slot
  // Both save.
  void Stock(int index, int count);
  void Place(int slot, int index);

  std::vector<int> selectedDefences, defencesCount;
};

}  // namespace Logic::Global
