/*
 * Keeps the player's skill charges, skill upgrades and two slots in memory, and mirrors them in
 * saved integers keyed by a prefix and an index. Load sizes the vectors and fills them through the
 * setters. From then on play and shop calls change a value through a check and write it back at
 * once. OverwrtieSkillData replaces the lot from outside data. Both paths may hand out a one-time
 * upgrade grant, which stays open until EndGrant sets the flag that IsGrantDue reads.
 */
#include "game/data/inventory/SkillsManager.h"

#include "game/abilities/skills/SkillBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/inventory/GoodsTemplate.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/SkillType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
constexpr const char* noSuchSkillIndex = "There is no such skill index - ";

// An empty result means that the read failed. It is reported with the index, and the caller picks
// its own fallback, which need not be byDefault.
std::optional<int> LoadSkillValue(const char* prefix, int index, int byDefault, const char* complaint) {
  std::optional<int> value = TryLoadSavedInt(KeyAt(prefix, index), byDefault, "");
  if (!value) GameMessages::Warn(KeyAt(complaint, index));
  return value;
}
}  // namespace

// A frame late, for the grant asks for the stars of levels.
Routine SkillsManager::Load() {
  // Sized before the wait, so that a getter called during that frame reads 0 instead of reaching
  // past an empty vector.
  skillProgress.assign(skillList.size(), 0);
  skillUpgrade.assign(skillList.size(), 0);
  co_await NextFrame();
  for (int slot = 0; slot < slotCount; slot++)
    SetSelectedSkill(
        slot, LoadSkillValue(selectedSaveString, slot, NoItem, "Cannot read skill slot data - ").value_or(NoItem));
  const char* unreadable = "Cannot read skill data - ";
  for (int i = 0; i < GetTotalSkillCount(); i++)
    SetSkillProgress(i, LoadSkillValue(progressSaveString, i, 0, unreadable).value_or(0));
  // Must be read before the upgrades, because IsGrantDue answers no once the flag is set.
  upgradeUpdateChecked = Saved::GetInt(upgradeUpdateSaveString) == 1;
  for (int i = 0; i < GetTotalSkillCount(); i++) {
    // The grant is passed as the default of the read, not added to what is read.
    int granted = IsGrantDue(i) ? skillList[i]->upgradeUpdateValue : 0;
    SetSkillUpgrade(i, LoadSkillValue(upgradeSaveString, i, granted, unreadable).value_or(0));
  }
  // After the loop, for closing the grant earlier would deny it to the skills still to come.
  EndGrant();
  // Last, since this is what lets SaveDataToPlayerPrefs write.
  isLoaded = true;
}

// Needs a result above 0 both on levelToCheckUpdate and on the level that opens the skill. With 9
// as the check level, a player who has a result there but none on level 12 gets nothing for a
// skill that opens at 12.
bool SkillsManager::IsGrantDue(int index) const {
  return !upgradeUpdateChecked && DataManager::instance->GetLevelStatistics(levelToCheckUpdate) > 0 &&
         DataManager::instance->GetLevelStatistics(GetItemOpenLevel(index)) > 0;
}

// std::exchange sets the flag and returns its old value, so the save is written on the first call
// and skipped on later ones.
void SkillsManager::EndGrant() {
  if (!std::exchange(upgradeUpdateChecked, true)) Saved::SetInt(upgradeUpdateSaveString, 1);
}

bool SkillsManager::IsSlot(int slot, const char* complaint) const {
  if (!IsIndexOf(skillSlot, slot)) GameMessages::Warn(KeyAt(complaint, slot));
  return IsIndexOf(skillSlot, slot);
}

bool SkillsManager::IsSkill(int index, const char* complaint) const {
  if (!IsIndexOf(skillList, index)) GameMessages::Warn(KeyAt(complaint, index));
  return IsIndexOf(skillList, index);
}

// NoItem is tested first, so emptying a slot raises no warning. A refused value leaves the slot as
// it was.
void SkillsManager::SetSelectedSkill(int slot, int value) {
  if (IsSlot(slot) && (value == NoItem || IsSkill(value, noSuchSkillIndex))) skillSlot[slot] = value;
}

// 0 is valid and means no charges. A negative value is reported and the old count stays.
void SkillsManager::SetSkillProgress(int index, int value) {
  if (!IsSkill(index)) return;
  if (value < 0) return GameMessages::Warn(KeyAt("Wrong skill progress value - ", value));
  skillProgress.at(index) = value;
}

void SkillsManager::SetSkillUpgrade(int index, int value) {
  if (!IsSkill(index)) return;
  if (value < 0) return GameMessages::Warn(KeyAt("Wrong skill upgrade value - ", value));
  skillUpgrade.at(index) = value;
}

void SkillsManager::SaveSelectedSlot(int slot) {
  if (IsSlot(slot)) Saved::SetInt(KeyAt(selectedSaveString, slot), skillSlot[slot]);
}

void SkillsManager::SaveSkillProgress(int index) {
  Saved::SetInt(KeyAt(progressSaveString, index), skillProgress.at(index));
}

void SkillsManager::SaveSkillUpgrade(int index) {
  Saved::SetInt(KeyAt(upgradeSaveString, index), skillUpgrade.at(index));
}

void SkillsManager::SaveDataToPlayerPrefs() {
  if (!isLoaded) return;  // it would write zeros over what the player owns
  for (int slot = 0; slot < slotCount; slot++) SaveSelectedSlot(slot);
  for (int i = 0; i < GetTotalSkillCount(); i++) {
    SaveSkillProgress(i);
    SaveSkillUpgrade(i);
  }
}

// Replaces charges, upgrades and slots, and saves each entry as it goes. A list that is too short
// is filled up with 0, or with NoItem for the slots.
void SkillsManager::OverwrtieSkillData(const std::vector<int>& selected, const std::vector<int>& progress,
                                       const std::vector<int>& upgrade, int previousOverrided) {
  // Comes first, for IsGrantDue below depends on it. 1 means that the grant was already given.
  upgradeUpdateChecked = previousOverrided == 1;
  for (int i = 0; i < GetTotalSkillCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite skill progress ", i) + "data", [&] {
      // Cleared first, so that a refused value leaves 0 and not the old count: with 5 charges held
      // and -3 coming in, the result is 0.
      SetSkillProgress(i, 0);
      SetSkillProgress(i, EntryOr(progress, i, 0));
      SaveSkillProgress(i);
    });
  for (int i = 0; i < GetTotalSkillCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite skill upgrade ", i) + "data", [&] {
      SetSkillUpgrade(i, 0);
      // A grant that is due takes the place of the incoming upgrade; the two are not added.
      SetSkillUpgrade(i, IsGrantDue(i) ? skillList[i]->upgradeUpdateValue : EntryOr(upgrade, i, 0));
      SaveSkillUpgrade(i);
    });
  for (int slot = 0; slot < slotCount; slot++)
    RestoreValue(KeyAt("Cannot overwrite skill selected ", slot) + "data", [&] {
      // Emptied first, so that an index which SetSelectedSkill refuses leaves an empty slot and
      // not the former skill.
      SetSelectedSkill(slot, NoItem);
      SetSelectedSkill(slot, EntryOr(selected, slot, NoItem));
      SaveSelectedSlot(slot);
    });
  EndGrant();
}

// The first match in the list wins. TypeToIndex turns the -1 into 0, while TypeToData turns it
// into null.
int SkillsManager::Find(SkillType type) const {
  return FirstIndexWhere(skillList, [type](Ref<SkillData> skill) { return skill->skillType == type; });
}

// An empty slot holds NoItem, which gives None without a warning; another wrong index is reported
// as well.
SkillType SkillsManager::IndexToType(int index) const {
  return index != NoItem && IsSkill(index, noSuchSkillIndex) ? skillList[index]->skillType : SkillType::None;
}

// Refuses an unknown skill, one that already sits in a slot, and one without a charge. With slots
// {NoItem, 4}, skill 2 goes into slot 0; after that both are taken and a third skill gets false.
bool SkillsManager::EquipSkill(int index) {
  if (!IsSkill(index) || FirstIndexOf(skillSlot, index) >= 0 || GetSkillProgress(index) < 1) return false;
  int slot = FirstIndexOf(skillSlot, NoItem);
  if (slot < 0) return false;
  skillSlot[slot] = index;
  SaveSelectedSlot(slot);
  return true;
}

void SkillsManager::ClearSlot(int slot) {
  if (!IsSlot(slot)) return;
  skillSlot[slot] = NoItem;
  SaveSelectedSlot(slot);
}

// Spends one charge and tells analytics and the task system. An empty slot is reported and goes no
// further, so it counts for neither.
void SkillsManager::UseSkillInSlot(int slot) {
  if (!IsSlot(slot)) return;
  int skill = skillSlot[slot];
  if (skill == NoItem) return GameMessages::Warn(KeyAt("There is no skill in slot - ", slot));
  Additional::Modules::DodIrAreZezuzuvirIrarar::OnSkillUse(IndexToType(skill));
  AddAmounPrizeSkill(skill, -1);
  // Using the last charge, 1 down to 0, frees the slot for EquipSkill; from 2 down to 1 the skill
  // stays.
  if (GetSkillProgress(skill) < 1) ClearSlot(slot);
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::SkillUse}, {"value", 1}});
}

// The index is checked here as well, so that a wrong one sends no purchase message.
void SkillsManager::BuySkill(int skillIndex) {
  if (!IsSkill(skillIndex)) return;
  AddAmounPrizeSkill(skillIndex, 1);
  GameMessages::SkillBought(skillIndex);
}

// The amount may be negative, as when a skill is used. The floor matters because SetSkillProgress
// refuses negatives: 2 charges and -5 give 0, where -3 would be turned away and leave 2.
void SkillsManager::AddAmounPrizeSkill(int skillIndex, int amount) {
  if (!IsSkill(skillIndex)) return;
  SetSkillProgress(skillIndex, std::max(0, SumWithoutOverflow(GetSkillProgress(skillIndex), amount)));
  SaveSkillProgress(skillIndex);
}

// The message goes out after the new level is stored and saved, so whatever answers it reads that
// level.
void SkillsManager::UpgradeSkill(int skillIndex) {
  if (!IsSkill(skillIndex)) return;
  SetSkillUpgrade(skillIndex, SumWithoutOverflow(GetSkillUpgrade(skillIndex), 1));
  SaveSkillUpgrade(skillIndex);
  GameMessages::SkillUpgrade(skillIndex);
}

// This is a count of upgradeData entries, so the last entry's index is one less.
int SkillsManager::GetSkillMaxUpgrade(int skillIndex) const {
  return IsNamed(skillIndex) ? static_cast<int>(skillList[skillIndex]->upgradeData.size()) : 0;
}

Ref<SceneObject> SkillsManager::GetSkillPrefab(int slotIndex) {
  if (!IsSlot(slotIndex, "There is no such slot - ") || !IsNamed(skillSlot[slotIndex])) return nullptr;
  return GetSkillPrefab(skillList[skillSlot[slotIndex]]);
}

// Besides returning the template, this records its duration in skillDuration, which
// GetDurationTime falls back on. A template without a SkillBase leaves the earlier duration in
// place.
Ref<SceneObject> SkillsManager::GetSkillPrefab(Ref<SkillData> data) {
  Ref<SceneObject> prefab = LoadGoodsTemplate("Prefabs/Skills/" + data->skillPrefabPath);
  if (Ref<Skills::SkillBase> skill = prefab ? prefab->Get<Skills::SkillBase>() : nullptr)
    skillDuration = skill->skillDuration;
  return prefab;
}

float SkillsManager::GetDurationTime(int slotIndex) const {
  int skill = GetSelectedSkillIndex(slotIndex);
  return IsNamed(skill) ? DurationIn(GetUpgradeTargets(skill, GetSkillUpgrade(skill))) : skillDuration;
}

// The first Duration target wins, and its value replaces skillDuration instead of scaling it.
float SkillsManager::DurationIn(const Targets& targets) const {
  auto duration = std::ranges::find(targets, SkillUpgradeTarget::Duration, &SkillUpgradeItem::upgradeTarget);
  return duration == targets.end() ? skillDuration : duration->upgradeValue;
}

bool SkillsManager::IsIAPBought(int index) const { return IAPStoreManager::HasBonusItem(GetPurchaseType(index)); }

}  // namespace Logic::Global
