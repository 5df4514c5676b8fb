/*
 * Tracks which special tower weapons are owned and how far they are upgraded, in two vectors that
 * run parallel to playerTowerSpecialWeapons. InitializeData has to size them before the setters
 * and getters are used; loading and overwriting then fill them. Buying and upgrading check, change
 * memory, save, and then announce the change where a message is due. The lookups at a given
 * upgrade test its upper bound first and answer with a neutral value beyond it.
 */
#include "game/data/inventory/SpecialTowerWeaponsManager.h"

#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

// Sets every weapon to not bought at upgrade 0, which also wipes what was in memory. The saved
// values are not touched.
void SpecialTowerWeaponsManager::InitializeData() {
  specialWeaponIsBought.assign(GetWeaponCount(), 0);
  specialWeaponUpgrade.assign(GetWeaponCount(), 0);
}

// A saved value that a setter refuses leaves the 0 from InitializeData standing, so the vectors
// must be sized before this runs.
void SpecialTowerWeaponsManager::LoadWeaponProgressFrmPlayerPrefs() {
  for (int i = 0; i < GetWeaponCount(); i++) {
    SetWeaponIsBought(i, LoadSavedInt(KeyAt(SpecialWeaponIsBoughtSaveString(), i), 0,
                                      KeyAt("Cannot load special weapon can buy from PP ->", i)));
    SetWeaponUpgrade(i, LoadSavedInt(KeyAt(SpecialWeaponUpgradeSaveString(), i), 0,
                                     KeyAt("Cannot load special weapon upgrade from PP ->", i)));
  }
}

void SpecialTowerWeaponsManager::LoadAllData() {
  InitializeData();
  LoadWeaponProgressFrmPlayerPrefs();
}

// Writes what memory holds, so the setter has to come before it.
void SpecialTowerWeaponsManager::SaveWeaponIsBought(int index) const {
  Saved::SetInt(KeyAt(SpecialWeaponIsBoughtSaveString(), index), GetWeaponIsBought(index));
}

void SpecialTowerWeaponsManager::SaveWeaponUpgrade(int index) const {
  Saved::SetInt(KeyAt(SpecialWeaponUpgradeSaveString(), index), GetWeaponUpgrade(index));
}

// Starting from zeros means that a refused entry ends as 0 and not as the earlier value. Short
// lists are filled up with 0: for three weapons, a buy list of {1} gives 1, 0, 0.
void SpecialTowerWeaponsManager::OverwriteData(const std::vector<int>& buy, const std::vector<int>& upgrade) {
  InitializeData();
  for (int i = 0; i < GetWeaponCount(); i++)
    RestoreValue("", [&] {
      SetWeaponIsBought(i, EntryOr(buy, i, 0));
      SaveWeaponIsBought(i);
      SetWeaponUpgrade(i, EntryOr(upgrade, i, 0));
      SaveWeaponUpgrade(i);
    });
}

void SpecialTowerWeaponsManager::SetWeaponIsBought(int index, int value) {
  if (CheckWeaponIndex(index) && IsFlag(value)) specialWeaponIsBought.at(index) = value;
}

// The index is checked first because GetWeaponMaxUpgrade throws on a wrong one. Levels count from
// 0, so a weapon with 4 levels takes up to 3.
void SpecialTowerWeaponsManager::SetWeaponUpgrade(int index, int value) {
  if (CheckWeaponIndex(index) && IsIndexBelow(value, GetWeaponMaxUpgrade(index)))
    specialWeaponUpgrade.at(index) = value;
}

// A type that is not in the list becomes -1 and is stopped by CheckWeaponIndex before the throwing
// getters. A bought weapon at upgrade 2 answers true for 0, 1 and 2.
bool SpecialTowerWeaponsManager::GetWeaponIsBoughtAndUpgraded(TowerSpecialWeaponType type, int upgrade) const {
  int index = SpecialWeaponTypeToIndex(type);
  return CheckWeaponIndex(index) && GetWeaponIsBought(index) && GetWeaponUpgrade(index) >= upgrade;
}

// A weapon already owned is left alone: nothing is saved and no message is sent. A prize is stored
// like a purchase, but without the message.
void SpecialTowerWeaponsManager::BuySpecialWeapon(int weaponIndex, bool isPrize) {
  if (!CheckWeaponIndex(weaponIndex) || GetWeaponIsBought(weaponIndex)) return;
  SetWeaponIsBought(weaponIndex, 1);
  SaveWeaponIsBought(weaponIndex);
  if (!isPrize) GameMessages::SpecialWeaponBought(weaponIndex);
}

// Goes up one level if there is one. With 4 levels, 2 becomes 3, and at 3 the check of 4 fails and
// nothing happens. The index must be valid, for the getters throw on a wrong one.
void SpecialTowerWeaponsManager::UpgradeSpecialWeapon(int weaponIndex) {
  if (!CheckWeaponUpgrade(weaponIndex, GetWeaponUpgrade(weaponIndex) + 1)) return;
  specialWeaponUpgrade[weaponIndex]++;
  SaveWeaponUpgrade(weaponIndex);
  GameMessages::SpecialWeaponUpgrade(weaponIndex);
}

// Jumps straight to the given level, but not downwards: a level at or below the present one is
// ignored. No message is sent, whether it is a prize or not.
void SpecialTowerWeaponsManager::UpgradeSpecialWeapon(TowerSpecialWeaponType type, int upgrade, bool /*isPrize*/) {
  int index = SpecialWeaponTypeToIndex(type);
  if (!CheckWeaponIndex(index) || !CheckWeaponUpgrade(index, upgrade) || upgrade <= GetWeaponUpgrade(index)) return;
  SetWeaponUpgrade(index, upgrade);
  SaveWeaponUpgrade(index);
}

// Stops at 0. The event is raised after the save, so a listener that asks for the upgrade gets the
// lower one.
void SpecialTowerWeaponsManager::DowngradeSpecialWeapon(int weaponIndex) {
  if (GetWeaponUpgrade(weaponIndex) == 0) return;
  specialWeaponUpgrade[weaponIndex]--;
  SaveWeaponUpgrade(weaponIndex);
  downgraded();
}

// Keeps the order of the list, which SpecialWeaponTypeToIndex relies on to use a position here as
// a weapon index.
std::vector<TowerSpecialWeaponType> SpecialTowerWeaponsManager::GetAllTypes() const {
  std::vector<TowerSpecialWeaponType> types;
  for (Ref<Data> weapon : playerTowerSpecialWeapons) types.push_back(weapon->type);
  return types;
}

int SpecialTowerWeaponsManager::SpecialWeaponTypeToIndex(TowerSpecialWeaponType type) const {
  return FirstIndexOf(GetAllTypes(), type);
}

// NoItem stands for no weapon and gives None. Another index outside the list throws.
TowerSpecialWeaponType SpecialTowerWeaponsManager::SpecialWeaponIndexToType(int index) const {
  return index == NoItem ? TowerSpecialWeaponType::None : At(index).type;
}

// The 0 for unknown data looks the same as the first weapon; TryDataToIndex tells the two apart.
int SpecialTowerWeaponsManager::SpecialWeaponDataToIndex(Ref<Data> data) const {
  return std::max(0, FirstIndexOf(playerTowerSpecialWeapons, data));
}

bool SpecialTowerWeaponsManager::TryDataToIndex(Ref<Data> data, int& index) const {
  return TryFindIndex(playerTowerSpecialWeapons, data, index);
}

// An unknown type gives -1, which lies outside the list, so the answer is null.
Ref<TowerSpecialWeaponData> SpecialTowerWeaponsManager::TypeToData(TowerSpecialWeaponType type) const {
  return EntryOr(playerTowerSpecialWeapons, SpecialWeaponTypeToIndex(type), nullptr);
}

// A weapon that is not in a bundle counts as loaded. The first test throws on a wrong index, so
// the unchecked access after it sees a valid one.
bool SpecialTowerWeaponsManager::IsLoadedInBundle(int index) const {
  return !IsInPlayerBundle(index) ||
         AssetBundleManager::Instance().IsTowerSpecialWeaponLoaded(playerTowerSpecialWeapons[index], 0);
}

// Looks at owned weapons only; a bundled weapon that the player hasn't bought does not count.
bool SpecialTowerWeaponsManager::AnyNeededDataInBundle() const {
  for (int i = 0; i < GetWeaponCount(); i++)
    if (GetWeaponIsBought(i) && IsInPlayerBundle(i)) return true;
  return false;
}

// Null past the last upgrade, which is how asking for the next sprite ends at the top level. A
// wrong weapon index throws instead.
Ref<Sprite> SpecialTowerWeaponsManager::GetSpecialWeaponSpriteByIndex(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponSprite(upgrade) : nullptr;
}

SpriteSheet SpecialTowerWeaponsManager::GetAllWeaponsSprites(int index, int weaponUpgrade) const {
  return CheckWeaponUpgrade(index, weaponUpgrade) ? At(index).GetWeaponSpriteAtlas(weaponUpgrade) : SpriteSheet();
}

SpriteSheet SpecialTowerWeaponsManager::GetAllWeaponDestroyedSprites(int index, int weaponUpgrade) const {
  return CheckWeaponUpgrade(index, weaponUpgrade) ? At(index).GetWeaponDestroyedSpriteAtlas(weaponUpgrade)
                                                  : SpriteSheet();
}

std::string SpecialTowerWeaponsManager::GetSpecialWeaponDescriptionByIndex(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponDescription(upgrade) : "";
}

int SpecialTowerWeaponsManager::GetWeaponAttackValue(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponAttackValue(upgrade) : 0;
}

int SpecialTowerWeaponsManager::GetWeaponDefenceValue(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponDefenceValue(upgrade) : 0;
}

float SpecialTowerWeaponsManager::GetSpecialWeaponAccuracy(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponAccuracyValue(upgrade) : 0;
}

float SpecialTowerWeaponsManager::GetSpecialWeaponSpeed(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponSpeedMultiplier(upgrade) : 0;
}

// The fallback is 1 and not 0, because this value multiplies and 1 leaves the health unchanged.
float SpecialTowerWeaponsManager::GetSpecialWeaponHpMultiplier(int index, int upgrade) const {
  return CheckWeaponUpgrade(index, upgrade) ? At(index).GetWeaponHpMultiplierPerLevel(upgrade) : 1;
}

bool SpecialTowerWeaponsManager::TowerWeaponIsIAPBought(int index) const {
  return IAPStoreManager::HasBonusItem(GetPurchaseType(index));
}

// Gives null for a wrong index, where GetSpecialWeaponPrefab throws.
Ref<SceneObject> SpecialTowerWeaponsManager::GetSpecialWeaponShopPrefab(int index) const {
  return CheckWeaponIndex(index) ? At(index).GetWeaponShopPrefab() : nullptr;
}

}  // namespace Logic::Global
