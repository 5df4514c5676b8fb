/*
 * Keeps how many of each defence is owned and which defence fills each slot, in two lists that
 * Stock and Place change and save. Equipping does not lower the count: a defence in a slot still
 * belongs to the stock, and what may still be equipped is the count less the slots that hold it.
 * Losing one lowers the count, and its slot empties when the rest no longer cover the slots.
 * OnStart has to run first, since the lists it sizes are indexed with at().
 */
#include "game/data/inventory/GroundDefenceManager.h"

#include "game/data/inventory/GoodsTemplate.h"
#include "game/monetisation/IAPStoreManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

void GroundDefenceManager::OnStart() {
  // Both lists get their full size before loading, because the setters below write through at(),
  // which throws past the end.
  selectedDefences.assign(slotCount, unequipedSlot);
  defencesCount.assign(defenceList.size(), 0);
  for (int i = 0; i < GetDefencesCount(); i++)
    SetDefenceCount(
        i, LoadSavedInt(KeyAt(progressSaveString, i), 0, KeyAt("Cannot load ground defence count from PP ->", i)));
  for (int slot = 0; slot < slotCount; slot++)
    SetSelectedDefence(slot, LoadSavedInt(KeyAt(selectedSaveString, slot), unequipedSlot,
                                          KeyAt("Cannot load ground defence selected from PP ->", slot)));
}

void GroundDefenceManager::SaveAllData() {
  for (int slot = 0; slot < std::ssize(selectedDefences); slot++) Place(slot, selectedDefences[slot]);
  for (int i = 0; i < std::ssize(defencesCount); i++) Stock(i, defencesCount[i]);
}

void GroundDefenceManager::OverwriteDefenceData(const std::vector<int>& selected, const std::vector<int>& progress) {
  // A negative count becomes 0 here; SetDefenceCount would ignore it and the old count would stay.
  // Where the list is too short, the count is 0.
  for (int i = 0; i < GetDefencesCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite defence ", i) + " data",
                 [&] { Stock(i, std::max(0, EntryOr(progress, i, 0))); });
  for (int slot = 0; slot < slotCount; slot++)
    RestoreValue(KeyAt("Cannot overwrite selected defence ", slot) + " data",
                 [&] { Place(slot, EntryOr(selected, slot, unequipedSlot)); });
}

int GroundDefenceManager::TypeToIndex(GroundDefenceType type) const {
  return FirstIndexWhere(defenceList,
                         [type](Ref<GroundDefenceData> defence) { return defence && defence->CheckDefenceType(type); });
}

void GroundDefenceManager::SetDefenceCount(int index, int count) {
  if (count >= 0) defencesCount.at(index) = count;
}

void GroundDefenceManager::Stock(int index, int count) {
  SetDefenceCount(index, count);
  // Saves the value read back, so a refused negative count saves the old one again.
  Saved::SetInt(KeyAt(progressSaveString, index), defencesCount.at(index));
}

void GroundDefenceManager::BuyDefence(int index) {
  AddAmounPrizeDefend(index, 1);
  GameMessages::GroundDefenceBought(index);
}

void GroundDefenceManager::AddAmounPrizeDefend(int index, int amount) {
  Stock(index, std::max(0, SumWithoutOverflow(defencesCount.at(index), amount)));
}

void GroundDefenceManager::SetSelectedDefence(int slot, int index) {
  // An index outside defenceList empties the slot, which is also how UnequipDefence works.
  selectedDefences.at(slot) = IsIndexOf(defenceList, index) ? index : unequipedSlot;
}

void GroundDefenceManager::Place(int slot, int index) {
  SetSelectedDefence(slot, index);
  Saved::SetInt(KeyAt(selectedSaveString, slot), selectedDefences[slot]);
}

int GroundDefenceManager::SpareCount(int index) const {
  return GetDefenceCount(index) - static_cast<int>(std::ranges::count(selectedDefences, index));
}

bool GroundDefenceManager::EquipDefence(int index) {
  if (GetDefenceCount(index) == 0) return false;
  int spare = SpareCount(index);
  if (spare < 0) GameMessages::Warn("Something wrong in ground defence calculation");
  int slot = FirstIndexOf(selectedDefences, unequipedSlot);
  // An unknown index has a count of -1, so it passes the test for 0 above, but its spare count is
  // negative and it stops here.
  if (spare <= 0 || slot < 0) return false;
  Place(slot, index);
  return true;
}

void GroundDefenceManager::UseDefence(int slot, int index) {
  AddAmounPrizeDefend(index, -1);
  // With 2 owned and 1 in a slot, a loss leaves 1 and the slot stays filled. With both in slots, a
  // loss makes the spare count -1 and this slot is emptied.
  if (GetDefenceCount(index) == 0 || SpareCount(index) < 0) UnequipDefence(slot);
}

void GroundDefenceManager::UseDefence(int slot, GroundDefenceType type) {
  if (int index = TypeToIndex(type); index >= 0) UseDefence(slot, index);
}

Ref<SceneObject> GroundDefenceManager::GetPrefabFromResource(const std::string& name) const {
  if (!name.empty()) return LoadGoodsTemplate(mainPrefabPath + name);
  GameMessages::Warn("No prefab name specified");
  return nullptr;
}

Ref<SceneObject> GroundDefenceManager::GetDefencePrefabFromSlot(int slot) const {
  int index = GetSelectedDefenceIndex(slot);
  if (Ref<GroundDefenceData> defence = Item(index)) return GetPrefabFromResource(defence->GetDefencePrefabPath());
  // An empty slot, or a slot number out of range, gives null without a warning; an index that has
  // no data is reported.
  if (index != unequipedSlot) GameMessages::Warn(KeyAt("Cannot load defence ", index));
  return nullptr;
}

Ref<Sprite> GroundDefenceManager::GetSpriteByType(GroundDefenceType type) const {
  // This only warns; the lookup below then gets -1 and returns null.
  if (!Item(type)) GameMessages::Warn("Cannot load skill type" + ToText(type));
  return GetDefenceSprite(TypeToIndex(type));
}

bool GroundDefenceManager::IsIAPBought(int index) const {
  return IAPStoreManager::HasBonusItem(GetPurchaseType(index));
}

}  // namespace Logic::Global
