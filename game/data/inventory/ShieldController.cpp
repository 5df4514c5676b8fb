/*
 * Keeps which shields are owned, how far each is upgraded and which one is selected, both in
 * memory and in the Saved store. OnStart must come first: it gives the two state vectors one entry
 * per record, and the setters index into them. After that a purchase, an upgrade or a change of
 * selection alters memory and at once saves the value it touched. Lookups by type find the index
 * first, and times and costs are read from the record with the current upgrade.
 */
#include "game/data/inventory/ShieldController.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/GoodsTemplate.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
// The shield's index is part of its key, so shield 2 is kept under shield_2. Reordering shieldList
// would therefore hand saved purchases and upgrades to other shields.
constexpr const char* selectedShieldKey = "SelectedShield";
constexpr const char* boughtShieldKey = "shield_";

bool IsDestroyerShield(ShieldType type) { return type <= ShieldType::DestroyerSpoon; }
bool IsReflectorShield(ShieldType type) {
  return type >= ShieldType::ReflectorFull && type <= ShieldType::ReflectorSpoon;
}
}  // namespace

// The order matters. The vectors are sized first because SetSelectedShield checks its value
// against shieldBuyState; purchases and the grant flag are read before the upgrades because
// IsGrantDue looks at both.
void ShieldController::OnStart() {
  shieldBuyState.assign(shieldList.size(), 0);
  shieldUpgradeState.assign(shieldList.size(), 0);
  PlayerSelectedShield = NoItem;
  SetSelectedShield(LoadSavedInt(selectedShieldKey, NoItem, "Cannot load shield index from PP"));
  for (int i = 0; i < GetTotalShieldCount(); i++)
    SetShieldProgress(
        i, LoadSavedInt(KeyAt(boughtShieldKey, i), 0, KeyAt("Cannot load ", i) + " shield purchase from PP"));
  upgradeUpdateChecked = Saved::GetInt(upgradeUpdateSaveString) == 1;
  for (int i = 0; i < GetTotalShieldCount(); i++) {
    int granted = IsGrantDue(i) ? shieldList[i]->upgradeUpdateValue : 0;
    std::string complaint = KeyAt("Cannot load ", i) + " shield upgrade from PP";
    // Where the other loads pass a fixed default, this one passes the granted upgrade; when no
    // value comes back at all, the shield starts from 0.
    SetShieldUpgrade(i, TryLoadSavedInt(KeyAt(ShieldUpgradeSaveString, i), granted, complaint).value_or(0));
  }
  EndGrant();
  isLoaded = true;
}

void ShieldController::EndGrant() {
  if (!std::exchange(upgradeUpdateChecked, true)) Saved::SetInt(upgradeUpdateSaveString, 1);
}

// A refused value leaves the previous selection in place, so code that restores data puts NoItem
// there first. Only the range is checked, not ownership.
void ShieldController::SetSelectedShield(int value) {
  if (value != NoItem && !IsIndexOf(shieldBuyState, value))
    return GameMessages::Report(KeyAt("PP returned selected shield ", value));
  PlayerSelectedShield = value;
}

// A wrong value is reported but still stored, as not owned: 2 becomes 0. An index out of range
// throws from at.
void ShieldController::SetShieldProgress(int index, int value) {
  if (!IsFlag(value)) GameMessages::Report(KeyAt("PP returned wrong shield state ", value));
  shieldBuyState.at(index) = value == 1;
}

void ShieldController::SetShieldUpgrade(int index, int value) {
  if (value < 0) return GameMessages::Report(KeyAt("PP returned wrong shield upgrade ", value));
  shieldUpgradeState.at(index) = value;
}

void ShieldController::SaveSelectedShield() { Saved::SetInt(selectedShieldKey, PlayerSelectedShield); }

void ShieldController::SaveShieldProgress(int index) {
  Saved::SetInt(KeyAt(boughtShieldKey, index), shieldBuyState.at(index));
}

void ShieldController::SaveShieldUpgrade(int index) {
  Saved::SetInt(KeyAt(ShieldUpgradeSaveString, index), shieldUpgradeState.at(index));
}

// Until OnStart has finished, the selection is still the initial NoItem, and saving it would wipe
// the player's stored choice.
void ShieldController::SaveAllShieldData() {
  if (!isLoaded) return;
  SaveSelectedShield();
  for (int i = 0; i < GetTotalShieldCount(); i++) SaveShieldProgress(i);
}

// Ownership is restored for all shields before any upgrade, since IsGrantDue reads it. With
// previousOverriden other than 1 the grant is open again: an owned shield whose upgradeUpdateValue
// is 2 gets 2 whatever upgrades holds for it, while one not owned takes its entry. Shields beyond
// the end of a list get 0.
void ShieldController::OverwriteShieldData(int selected, const std::vector<int>& progress,
                                           const std::vector<int>& upgrades, int previousOverriden) {
  upgradeUpdateChecked = previousOverriden == 1;
  for (int i = 0; i < GetTotalShieldCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite shield ", i) + " data", [&] {
      SetShieldProgress(i, EntryOr(progress, i, 0));
      SaveShieldProgress(i);
    });
  for (int i = 0; i < GetTotalShieldCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite shield upgrade ", i) + "data", [&] {
      // Clears the old upgrade first, because a negative entry would be refused and leave it
      // standing.
      SetShieldUpgrade(i, 0);
      SetShieldUpgrade(i, IsGrantDue(i) ? shieldList[i]->upgradeUpdateValue : EntryOr(upgrades, i, 0));
      SaveShieldUpgrade(i);
    });
  RestoreValue("Cannot overwrite equiped shield data", [&] {
    PlayerSelectedShield = NoItem;
    SetSelectedShield(selected);
    SaveSelectedShield();
  });
  EndGrant();
}

int ShieldController::Find(ShieldType type) const {
  return FirstIndexWhere(shieldList, [type](Ref<ShieldData> shield) { return shield->shieldType == type; });
}

bool ShieldController::Checked(int index) const {
  if (!CheckShieldIndex(index)) GameMessages::Warn("Wrong shield index");
  return CheckShieldIndex(index);
}

bool ShieldController::Exists(int index) const {
  if (!CheckShieldIndex(index)) GameMessages::Warn(KeyAt("There is no such shield - ", index));
  return CheckShieldIndex(index);
}

// A wrong index also yields DestroyerFull, so the result alone does not show that a shield exists.
ShieldType ShieldController::GetTypeByIndex(int index) const {
  return Checked(index) ? shieldList[index]->shieldType : ShieldType::DestroyerFull;
}

bool ShieldController::Equip(int index, bool needSound) {
  if (index == PlayerSelectedShield) return false;
  if (needSound) SoundsManager::PlaySound("ShieldEquip");
  PlayerSelectedShield = index;
  SaveSelectedShield();
  return true;
}

void ShieldController::ClearSlot() {
  PlayerSelectedShield = NoItem;
  SaveSelectedShield();
}

void ShieldController::Own(int index) {
  SetShieldProgress(index, 1);
  SaveShieldProgress(index);
}

void ShieldController::RaiseUpgrade(int index, int upgrade) {
  SetShieldUpgrade(index, upgrade);
  SaveShieldUpgrade(index);
}

// Whatever lies outside the reflector range counts towards the destroyer achievement. The index
// must be valid; both callers run Own first, which throws on a bad one.
void ShieldController::AnnouncePurchase(int index) {
  if (AchievementManager::instance)
    AchievementManager::instance->RecheckBuyAchievement(IsReflectorShield(shieldList[index]->shieldType)
                                                            ? AchievementType::ReflectShieldUnlock
                                                            : AchievementType::DestroyShieldUnlock);
  Additional::SimplificationModule::SimplificationModule::PurchaseCompleted(ShopPanelDataType::Shields);
}

void ShieldController::BuyShield(int index) {
  Own(index);
  AnnouncePurchase(index);
  GameMessages::ShieldBought(index);
}

// Goes through all records of the type, not just the first. An owned shield is only ever raised:
// with upgrade 3, one at 1 goes to 3 and one at 4 stays. A new one is set to exactly upgrade.
// Unlike BuyShield, it sends no ShieldBought message.
void ShieldController::BuyShieldPack(ShieldType type, int upgrade, bool needSound, bool autoEquip) {
  for (int i = 0; i < GetTotalShieldCount(); i++) {
    if (shieldList[i]->shieldType != type) continue;
    if (IsShieldBought(i)) {
      if (shieldUpgradeState[i] < upgrade) RaiseUpgrade(i, upgrade);
      continue;
    }
    Own(i);
    if (autoEquip) EquipShield(type, needSound);
    RaiseUpgrade(i, upgrade);
    AnnouncePurchase(i);
  }
}

bool ShieldController::OwnsAll(bool (*isOfKind)(ShieldType)) const {
  for (int i = 0; i < GetTotalShieldCount(); i++)
    if (isOfKind(shieldList[i]->shieldType) && !IsShieldBought(i)) return false;
  return true;
}

bool ShieldController::IsAllReflectShieldBought() const { return OwnsAll(IsReflectorShield); }

bool ShieldController::IsAllDestroyerShieldBought() const { return OwnsAll(IsDestroyerShield); }

int ShieldController::GetShieldUpgrade(int shieldIndex) const {
  return shieldIndex != NoItem && Exists(shieldIndex) ? shieldUpgradeState.at(shieldIndex) : 0;
}

int ShieldController::GetShieldMaxUpgrade(int shieldIndex) const {
  if (shieldIndex == NoItem || !Exists(shieldIndex)) return 0;
  return static_cast<int>(shieldList[shieldIndex]->upgradeData.size());
}

// Does not compare with GetShieldMaxUpgrade, so the caller has to stop at the last row of the
// table.
void ShieldController::UpgradeShield(int shieldIndex) {
  if (!Exists(shieldIndex)) return;
  RaiseUpgrade(shieldIndex, SumWithoutOverflow(GetShieldUpgrade(shieldIndex), 1));
  GameMessages::ShieldUpgrade(shieldIndex);
}

Ref<Sprite> ShieldController::GetShieldSprite(int index) const {
  return Checked(index) ? shieldList[index]->shieldSprite() : nullptr;
}

Ref<Sprite> ShieldController::GetShieldBigSprite(int index) const {
  return Checked(index) ? shieldList[index]->shieldBigSprite() : nullptr;
}

// Looks the cost up by the upgrade the shield has now, not by the one being bought.
int ShieldController::GetUpgradeCostByIndex(int index) const {
  return NearestUpgrade(shieldList.at(index)->upgradeData, GetShieldUpgrade(index)).upgradeCost;
}

bool ShieldController::IsIAPBought(int index) const { return IAPStoreManager::HasBonusItem(GetPurchaseType(index)); }

float ShieldController::GetShieldActiveTime(int index) const {
  return Checked(index) ? shieldList[index]->GetActiveTime(GetShieldUpgrade(index)) : -1;
}

float ShieldController::GetShieldRechargeTime(int index) const {
  return Checked(index) ? shieldList[index]->GetRechargeTime(GetShieldUpgrade(index)) : -1;
}

// The two parts of the path are joined without a separator, so one of them must bring it.
Ref<SceneObject> ShieldController::GetShieldPrefab(int index) const {
  return Checked(index) ? LoadGoodsTemplate(shieldsResourcePath + shieldList[index]->prefabPath) : nullptr;
}

Ref<SceneObject> ShieldController::GetShieldPrefab(ShieldType type) const {
  return Find(type) < 0 ? nullptr : GetShieldPrefab(Find(type));
}

// The type is read from the ShieldBase on each template; templates without one are passed over,
// and the first match wins.
Ref<SceneObject> ShieldController::GetEnemyShieldPrefab(ShieldType type) const {
  for (Ref<SceneObject> prefab : enemyShields)
    if (auto shield = prefab->Get<Shield::ShieldBase>(); shield && shield->shieldType == type) return prefab;
  return nullptr;
}

}  // namespace Logic::Global
