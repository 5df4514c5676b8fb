/*
 * Answers questions about catapults from their data records: sprites, prefabs, multipliers,
 * projectiles and shop values. Player weapons are found by index in playerWeapons, enemy weapons
 * by name through Content. Which weapon is selected, bought or upgraded is asked of DataManager,
 * whose instance must exist by then. A test drive or a bonus level can put its own weapon in place
 * of the selected one. Where a record is missing, many calls warn and return a fallback, and the
 * fallback differs from call to call.
 */
#include "game/data/inventory/WeaponDataLoader.h"

#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/economy/ShopSorterModule.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/content/Content.h"

using Logic::Global::DataManager;

namespace {
// Used by GetDefaultProjectileRecharge when there is no record at the index.
constexpr float rechargeOfNoWeapon = 0.4f;

// Returns its argument unchanged, so a lookup can be wrapped in it and tested in one step. Null is
// reported and passed on, and the caller still has to handle it.
Ref<WeaponData> WantedWeapon(Ref<WeaponData> data, const char* complaint = "Sprite data cannot be loaded") {
  if (!data) GameMessages::Warn(complaint);
  return data;
}

// Null outside a test drive, and also within one whose level data or weapon is missing.
Ref<WeaponData> WeaponOnTestDrive() {
  if (!WeaponTestDriveManager::IsInTestDrive()) return nullptr;
  Ref<BonusLevelData> level = WeaponTestDriveManager::CurrentTestDriveLevel();
  return level ? level->spawnedWeapon : nullptr;
}
}  // namespace

int WeaponDataLoader::Selected() { return DataManager::instance->GetSelectedCatapult(); }
int WeaponDataLoader::UpgradeOf(int index) { return DataManager::instance->GetWeaponUpgrade(index); }

// A test-drive weapon that is not in playerWeapons comes out as 0, because DataToIndex has no
// answer for not found.
int WeaponDataLoader::CurrentCatapult() const {
  return WeaponTestDriveManager::IsInTestDrive() ? DataToIndex(WeaponOnTestDrive()) : Selected();
}

// On a test drive the weapon counts as not upgraded, whatever level the player has on the selected
// one.
int WeaponDataLoader::CurrentCatapultUpgrade() const {
  return WeaponTestDriveManager::IsInTestDrive() ? 0 : UpgradeOf(Selected());
}

// Null for an index outside the list, and the callers here count on that instead of checking the
// range themselves.
Ref<WeaponData> WeaponDataLoader::DataByIndex(int index) const { return EntryOr(playerWeapons, index, nullptr); }

// Gives -1 when no weapon has the type, unlike DataToIndex, which gives 0.
int WeaponDataLoader::TypeToIndex(PlayerWeaponType type) const {
  return FirstIndexWhere(playerWeapons, [type](Ref<WeaponData> each) { return each->playerWeaponType == type; });
}

int WeaponDataLoader::DataToIndex(Ref<WeaponData> data) const { return std::max(0, FirstIndexOf(playerWeapons, data)); }

// Compares names instead of references, so another object with the same name matches too. The data
// must not be null.
int WeaponDataLoader::DataToIndexStrirng(Ref<WeaponData> data) const {
  return std::max(
      0, FirstIndexWhere(playerWeapons, [data](Ref<WeaponData> each) { return each->Name() == data->Name(); }));
}

bool WeaponDataLoader::TryDataToIndex(Ref<WeaponData> data, int& index) const {
  return TryFindIndex(playerWeapons, data, index);
}

// Takes the later place in the list as the stronger weapon, so the list has to run from weak to
// strong. Weapons that need a store purchase are passed over: with 0, 1 and 3 owned and 3 such a
// weapon, the answer is 1. It is -1 when nothing fits.
int WeaponDataLoader::GetLastBoughtMostPowerfulWeaponIndex() const {
  for (int i = GetPlayerCatapultsCount() - 1; i >= 0; i--)
    if (!NeedIAPBought(i) && DataManager::instance->GetWeaponIsBought(i) == 1) return i;
  return -1;
}

// A weapon that is not in a bundle has nothing to wait for and counts as loaded.
bool WeaponDataLoader::IsLoadedInBundle(int index) const {
  return !IsInPlayerBundle(index) || AssetBundleManager::Instance().IsWeaponLoaded(playerWeapons[index], 0);
}

// Without a weapon the path is empty, not the bare folder.
std::string WeaponDataLoader::GetCurrentCatapultName() const {
  return CurrentWeaponData() ? "Prefabs/Player/" + GetSelectedCatapultName() : "";
}

std::string WeaponDataLoader::GetSelectedCatapultName() const {
  Ref<WeaponData> data = CurrentWeaponData();
  return data ? data->prefabPath : "";
}

bool WeaponDataLoader::CheckCatapultCurrentName(const std::string& name) const {
  return CurrentWeaponData() && GetSelectedCatapultName() == name;
}

// On a test drive the level's weapon serves to give the type, and the prefab comes from the record
// that TypeToData finds for it.
Ref<SceneObject> WeaponDataLoader::GetCurrentCatapultPrefab() const {
  Ref<WeaponData> tried = WeaponOnTestDrive();
  Ref<WeaponData> data = tried ? TypeToData(tried->playerWeaponType) : CurrentWeaponData();
  return data ? data->Prefab() : nullptr;
}

Ref<SceneObject> WeaponDataLoader::GetPrefabCatapult(int catapult) const {
  if (Ref<WeaponData> data = DataByIndex(catapult)) return data->GetPrefabCatapult();
  GameMessages::Warn("Cannot load cataplte prefab" + std::to_string(catapult));
  return nullptr;
}

Ref<Sprite> WeaponDataLoader::GetPlayerCatapultSprite(int detailIndex) const {
  return GetPlayerCatapultSprite(CurrentCatapult(), detailIndex, CurrentCatapultUpgrade());
}

// An upgrade of -1 means the level that the player has on this weapon; another value is used as
// given. Mind the order of the arguments: here the detail comes before the upgrade, in the
// overload by data after it, and the compiler can't tell two swapped integers apart.
Ref<Sprite> WeaponDataLoader::GetPlayerCatapultSprite(int catapultIndex, int detailIndex, int catapultUpgrade) const {
  int upgrade = catapultUpgrade == -1 ? UpgradeOf(catapultIndex) : catapultUpgrade;
  return GetPlayerCatapultSprite(WantedWeapon(DataByIndex(catapultIndex)), upgrade, detailIndex);
}

Ref<Sprite> WeaponDataLoader::GetPlayerCatapultSprite(Ref<WeaponData> data, int catapultUpgrade,
                                                      int detailIndex) const {
  return data ? data->FullSprites(catapultUpgrade)[detailIndex] : nullptr;
}

Ref<Sprite> WeaponDataLoader::GetEnemyCatapultSprite(const std::string& catapultName, int catapultLevel,
                                                     int detailIndex) const {
  return GetAllSpritesForWeapon(GetEnemyData(catapultName), catapultLevel)[detailIndex];
}

Ref<Sprite> WeaponDataLoader::GetPlayerDestroyedSprite(Ref<WeaponData> data, int upgrade, int debrisIndex) const {
  return GetAllBrokenSpritesForWeapon(data, upgrade)[debrisIndex];
}

Ref<Sprite> WeaponDataLoader::GetPlayerDestroyedSprite(int catapultIndex, int catapultUpgrade, int debrisIndex) const {
  return GetPlayerDestroyedSprite(WantedWeapon(DataByIndex(catapultIndex)), catapultUpgrade, debrisIndex);
}

// The number of integers picks the overload: three are weapon, upgrade and debris, two are weapon
// and debris at the player's upgrade, and one is debris of the selected weapon.
Ref<Sprite> WeaponDataLoader::GetPlayerDestroyedSprite(int catapultIndex, int debrisIndex) const {
  return GetPlayerDestroyedSprite(catapultIndex, UpgradeOf(catapultIndex), debrisIndex);
}

Ref<Sprite> WeaponDataLoader::GetPlayerDestroyedSprite(int debrisIndex) const {
  return GetPlayerDestroyedSprite(Selected(), debrisIndex);
}

// Here the debris index comes first, unlike in the calls for the player's weapons.
Ref<Sprite> WeaponDataLoader::GetEnemyDestroyedSprite(int debrisIndex, const std::string& catapultName,
                                                      int catapultLevel) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName));
  return data ? data->PackagedDestroyedSprites(catapultLevel)[debrisIndex] : nullptr;
}

SpriteSheet WeaponDataLoader::GetAllSpritesForWeapon(int weaponIndex) const {
  return GetAllSpritesForWeapon(DataByIndex(weaponIndex), UpgradeOf(weaponIndex));
}

SpriteSheet WeaponDataLoader::GetAllSpritesForWeapon(Ref<WeaponData> data, int upgrade) const {
  return WantedWeapon(data) ? data->FullSprites(upgrade) : SpriteSheet();
}

// Silent about null data, since GetPlayerDestroyedSprite by index has already reported it.
SpriteSheet WeaponDataLoader::GetAllBrokenSpritesForWeapon(Ref<WeaponData> data, int upgrade) const {
  return data ? data->DestroyedSprites(upgrade) : SpriteSheet();
}

int WeaponDataLoader::GetMaxUpgradeLevel(int weaponIndex) const {
  Ref<WeaponData> data = WantedWeapon(DataByIndex(weaponIndex));
  return data ? data->GetMaxUpgradeLevel() : 0;
}

// In the multiplayer scene the multiplier is 1, so the weapon's upgrades don't change the player's
// health there.
float WeaponDataLoader::GetPlayerHPMultiplier() const {
  return IsActiveScene(SceneIndex::MultiplayerScene) ? 1 : GetPlayerHPMultiplier(Selected());
}

float WeaponDataLoader::GetPlayerHPMultiplier(int catapultIndex) const {
  return GetPlayerHPMultiplier(DataByIndex(catapultIndex), UpgradeOf(catapultIndex));
}

float WeaponDataLoader::GetPlayerHPMultiplier(Ref<WeaponData> weapon, int upgradeLevel) const {
  return WantedWeapon(weapon, "HP data cannot be loaded") ? weapon->GetHPMultiplier(upgradeLevel) : 0;
}

// The index is an upgrade level of the current weapon, not a place in playerWeapons.
float WeaponDataLoader::GetPlayerHPMultiplierUpdate(int index) const {
  Ref<WeaponData> data = WantedWeapon(CurrentWeaponData());
  return data ? data->GetHPMultiplier(index) : 0;
}

bool WeaponDataLoader::IsProjectileForCurrentWeapon(ProjectileType type) const {
  return FirstIndexOf(GetProjectilesForWeapon(Selected()), type) >= 0;
}

std::vector<ProjectileType> WeaponDataLoader::GetProjectilesForWeapon(int weaponIndex) const {
  Ref<WeaponData> data = DataByIndex(weaponIndex);
  return data ? data->availableProjectilesToShoot : Projectiles();
}

// In the level scene, a bonus level that overrides settings and brings its own weapon decides the
// recharge, and weaponIndex is then ignored. If one of these conditions fails, the weapon at the
// index is used.
float WeaponDataLoader::GetDefaultProjectileRecharge(int weaponIndex) const {
  Ref<InitController> choice = InitController::instance;
  if (IsActiveScene(SceneIndex::LevelScene) && choice && choice->UseBonusLevelOverridedSettings())
    if (Ref<BonusLevelData> level = choice->LoadBonusLevelData(); level && level->spawnedWeapon)
      return level->spawnedWeapon->defaultProjectileRecharge;
  Ref<WeaponData> data = DataByIndex(weaponIndex);
  return data ? data->defaultProjectileRecharge : rechargeOfNoWeapon;
}

// The first weapon in list order that can shoot the projectile wins. Both results start at 0, so
// look at the return value before using them.
bool WeaponDataLoader::TryFindWeaponToRedirectProjectile(ProjectileType target, int& weaponIndex,
                                                         int& projectileIndex) const {
  weaponIndex = projectileIndex = 0;
  for (int i = 0; i < GetPlayerCatapultsCount(); i++) {
    if (!TryFindIndex(At(i).availableProjectilesToShoot, target, projectileIndex)) continue;
    // The caller gets the place in the shop panel, which ShopSorterModule works out from the list
    // index, and not the list index itself.
    weaponIndex = ShopSorterModule::TransformIndexForSelectedItem(ShopPanelDataType::Weapons, i);
    return true;
  }
  return false;
}

// HasNextUpgrade guards the + 1; at the last upgrade there is no icon and the result is null.
Ref<Sprite> WeaponDataLoader::GetNextUpgradeShopIcon(int index) const {
  return HasNextUpgrade(index) ? At(index).GetSprite(UpgradeOf(index) + 1) : nullptr;
}

bool WeaponDataLoader::IsIAPBought(int index) const { return IAPStoreManager::HasBonusItem(GetPurchaseType(index)); }

int WeaponDataLoader::GetDefenceValueForShop(int weaponIndex, bool viaUpgrade) const {
  // The condition adds 0 or 1. At upgrade 2 with a next level, viaUpgrade shows the value of 3; at
  // the last level it stays with the present value.
  return At(weaponIndex).GetDefenceValueForShop(UpgradeOf(weaponIndex) + (viaUpgrade && HasNextUpgrade(weaponIndex)));
}

std::string WeaponDataLoader::GetNextUpgradeDescription(int index) const {
  return HasNextUpgrade(index) ? At(index).shopDescriptionKeys.at(UpgradeOf(index) + 1) : "";
}

// Enemy weapons are not in playerWeapons. The name is the asset's name within the enemy folder, so
// it must match exactly.
Ref<WeaponData> WeaponDataLoader::GetEnemyData(const std::string& catapultName) {
  return Content::Load<WeaponData>("Weapon Data/Enemy/" + catapultName);
}

int WeaponDataLoader::GetGoldForDestroyUpgradeLevel(const std::string& catapultName, int catapultLevel) const {
  // This boss reads its gold one level lower than other enemies: at catapultLevel 3 it uses entry
  // 2, where another would use 3.
  int level = catapultName == "Enemy_boss_1" ? catapultLevel - 1 : catapultLevel;
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName));
  // Without a record the base is 1 gold. Either way the sum goes through AnubisArmourModule, which
  // has the last word on what the player gets.
  return AnubisArmourModule::GoldForPlayer(data ? data->GetGoldForDestroyUpgradeLevel(level) : 1);
}

// Returns -1 when there is no record, so check for it before multiplying. The player's version
// returns 0 in that case.
float WeaponDataLoader::GetEnemyHPMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName));
  return data ? data->GetHPMultiplier(catapultLevel) : -1;
}

// No damage both when the record is missing and when the list has no entry for the level; just the
// missing record is reported.
float WeaponDataLoader::GetRamDamage(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName), "Ram damage data cannot be loaded");
  return data ? EntryOr(data->DamageAtTowerRam(), catapultLevel, 0) : 0;
}

// Falls back on 1, which leaves the radius as it is, for a missing record and for a missing level
// alike. Neither is reported here.
float WeaponDataLoader::GetRamRadiusMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = GetEnemyData(catapultName);
  return data ? EntryOr(data->radiusAtRamExplosiveMultiplier, catapultLevel, 1) : 1;
}

float WeaponDataLoader::GetShootSpeedMultiplier(const std::string& catapultName, int catapultLevel) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName), "Ram damage data cannot be loaded");
  return data ? data->GetSpeedMultiplier(catapultLevel) : 1;
}

// Keeps the level between 0 and the last upgrade: with 5 levels, 7 becomes 4 and -2 becomes 0.
// Without a record the upper bound is -1, and the outer max lifts the result back to 0.
int WeaponDataLoader::CorrectUpgradeLevelIfOutOfRange(const std::string& weaponName, int level) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(weaponName));
  int upgrades = data ? data->GetMaxUpgradeLevel() : 0;
  return std::max(0, std::min(level, upgrades - 1));
}

// An unknown enemy is reported and has an empty list, so a caller can loop over the result without
// a check.
std::vector<ProjectileType> WeaponDataLoader::GetEnemysSpecialProjectiles(const std::string& catapultName) const {
  Ref<WeaponData> data = WantedWeapon(GetEnemyData(catapultName));
  return data ? data->availableProjectilesToShoot : std::vector<ProjectileType>();
}
