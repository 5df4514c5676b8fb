#pragma once
#include "game/core/util/Singleton.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/abilities/SkillData.h"

namespace Logic::Global {

// The player's active skills: their charges and upgrades, and the two that he takes into a level. A skill's index is
// its place in skillList. A wrong index or slot is reported, and gives nothing or 0.
class SkillsManager : public Singleton<SkillsManager> {
 public:
  using Targets = std::vector<SkillUpgradeItem>;
  static constexpr const char* selectedSaveString = "SelectedSkill_";
  static constexpr const char* progressSaveString = "SkillCount_";
  static constexpr const char* upgradeSaveString = "SkillUpgrade_";
  static constexpr const char* upgradeUpdateSaveString = "SkillUpgradeUpdateChecked";

  std::vector<Ref<SkillData>> skillList;
  float globalSkillRechargeTime = 3;
  int levelToCheckUpdate = 9;  // who had won it before skills had upgrades is granted some
  FIELDS(SkillsManager, Singleton, skillList, globalSkillRechargeTime, levelToCheckUpdate)

  float skillDuration = 0;  // of the template that was loaded last
  ExtraValuesCollection SkillsCooldownMultipliers;
  bool UpgradeUpdateChecked() const { return upgradeUpdateChecked; }

  void OnStart() override { StartRoutine(Load()); }
  // The setters refuse what can't be, and don't save.
  void SetSelectedSkill(int slot, int value);
  void SetSkillProgress(int index, int value);
  void SetSkillUpgrade(int index, int value);
  void SaveSelectedSlot(int slot);
  void SaveSkillProgress(int index);
  void SaveSkillUpgrade(int index);
  void SaveDataToPlayerPrefs();
  void OverwrtieSkillData(const std::vector<int>& selected, const std::vector<int>& progress,
                          const std::vector<int>& upgrade, int previousOverrided);

  // Finding one; where there is none, the index is 0
  int GetTotalSkillCount() const { return static_cast<int>(skillList.size()); }
  SkillType IndexToType(int index) const;
  int TypeToIndex(SkillType type) const { return type == noSkill ? 0 : std::max(0, Find(type)); }
  bool TryDataToIndex(Ref<SkillData> data, int& index) const { return TryFindIndex(skillList, data, index); }
  Ref<SkillData> TypeToData(SkillType type) const { return EntryOr(skillList, Find(type), nullptr); }

  // The slots
  int GetTotalSkillSlotCount() const { return slotCount; }
  std::vector<int> GetAllSkillSlot() const { return skillSlot; }
  int GetSelectedSkillIndex(int slot) const { return IsSlot(slot) ? skillSlot[slot] : 0; }
  SkillType GetSelectedSkillType(int slot) const { return IsSlot(slot) ? IndexToType(skillSlot[slot]) : noSkill; }
  int GetSelectedSkillCount(int slot) const { return IsSlot(slot) ? GetSkillProgress(skillSlot[slot]) : 0; }
  bool EquipSkill(int index);  // into the first empty slot
  bool EquipSkill(SkillType type) { return EquipSkill(TypeToIndex(type)); }
  void ClearSlot(int slot);
  void UseSkillInSlot(int slot);

  // Charges and upgrades. Prices are the caller's to take.
  int GetSkillProgress(int skillIndex) const { return IsNamed(skillIndex) ? skillProgress.at(skillIndex) : 0; }
  std::vector<int> GetAllSkillsState() const { return skillProgress; }
  void BuySkill(int skillIndex);
  void AddAmounPrizeSkill(int skillIndex, int amount);
  void AddSkillAsPrize(SkillType type, int count) { AddAmounPrizeSkill(TypeToIndex(type), count); }
  int GetSkillUpgrade(int skillIndex) const { return IsNamed(skillIndex) ? skillUpgrade.at(skillIndex) : 0; }
  int GetSkillUpgrade(SkillType type) const { return GetSkillUpgrade(TypeToIndex(type)); }
  std::vector<int> GetAllSkillsUpgrade() const { return skillUpgrade; }
  void UpgradeSkill(int skillIndex);
  int GetSkillMaxUpgrade(int skillIndex) const;

  // For a level
  Ref<SceneObject> GetSkillPrefab(int slotIndex);
  Ref<SceneObject> GetSkillPrefab(Ref<SkillData> data);
  Ref<SceneObject> GetSkillPrefab(SkillType type) { return GetSkillPrefab(skillList.at(TypeToIndex(type))); }
  const Targets& GetUpgradeTargets(int skillIndex, int upgrade) const {
    return NearestUpgrade(skillList.at(skillIndex)->upgradeData, upgrade).upgradeTargets;
  }
  const Targets& GetUpgradeTargets(SkillType type, int upgrade) const {
    return GetUpgradeTargets(TypeToIndex(type), upgrade);
  }
  const Targets& GetUpgradeTargets(SkillType type) const { return GetUpgradeTargets(type, GetSkillUpgrade(type)); }
  // An upgrade that names no duration has skillDuration: load the skill's template first.
  float GetDurationTime(int slotIndex) const;
  float GetDurationTime(SkillType type, int upgrade) const { return DurationIn(GetUpgradeTargets(type, upgrade)); }
  float GetRechargeTime() const { return globalSkillRechargeTime * SkillsCooldownMultipliers.Multiplier(); }

  // For the shop
  Ref<Sprite> GetSpriteByIndex(int index) const { return skillList.at(index)->skillIcon(); }
  Ref<Sprite> GetSpriteByType(SkillType type) const { return GetSpriteByIndex(TypeToIndex(type)); }
  std::string GetDescriptionByIndex(int index) const { return skillList.at(index)->descriptionKeys; }
  std::string GetItemNameKey(int index) const { return skillList.at(index)->itemNameKey; }
  int GetCostByIndex(int index) const { return skillList.at(index)->skillCost; }
  int GetUpgradeCostByIndex(int index) const {
    return NearestUpgrade(skillList.at(index)->upgradeData, GetSkillUpgrade(index)).upgradeCost;
  }
  int GetItemOpenLevel(int index) const { return skillList.at(index)->itemOpenLevel; }
  bool NeedIAPBought(int index) const { return skillList.at(index)->isIAPPurchase; }
  PurchaseType GetPurchaseType(int index) const { return skillList.at(index)->purchaseType; }
  bool IsIAPBought(int index) const;
  void GetShopBarData(int skillIndex, int upgrade, BarStates& barState, float& outValue, bool viaUpgrade) const {
    ChooseShopBar(skillList.at(skillIndex)->upgradeData, upgrade, viaUpgrade, barState, outValue);
  }

 private:
  static constexpr int slotCount = 2;

  Routine Load();
  bool IsGrantDue(int index) const;
  void EndGrant();
  int Find(SkillType type) const;  // or -1
  // These report what is wrong; for the last, 999 is nothing to complain of.
  bool IsSlot(int slot, const char* complaint = "There is no such skill slot - ") const;
  bool IsSkill(int index, const char* complaint = "There is no such skill - ") const;
  bool IsNamed(int index) const { return index != NoItem && IsSkill(index); }
  float DurationIn(const Targets& targets) const;

  std::vector<int> skillProgress, skillUpgrade;
  std::vector<int> skillSlot = std::vector<int>(slotCount);
  bool upgradeUpdateChecked = false;
  bool isLoaded = false;
};

}  // namespace Logic::Global
