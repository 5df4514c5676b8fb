/*
 * Keeps the stock of projectiles and the two projectile slots of each of the player's weapons. The
 * projectile's type, taken as a number, is the index into the records, the counts and the links,
 * so projectileList has to be filled before OnStart sizes the counts from it. Changes to the stock
 * go through AddToStock and changes to a slot through PutInSlot, and both save at once; loading
 * uses the plain setters, which only check and store. Stone marks a slot with nothing special in
 * it and can't be bought. Buying from within a level ties it together: it checks the money, pays,
 * adds a pack and tells the rest of the game.
 */
#include "game/data/inventory/ProjectileController.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
// What one purchase adds to the stock; the price covers the whole pack, not a single projectile.
constexpr int projectilesInPack = 10;

int SelectedWeapon() { return DataManager::instance->GetSelectedCatapult(); }
// Weapon 3, slot 1 is stored under "inWeapon_3_slot_1".
std::string ProjectileSlotKey(int weapon, int slot) { return KeyAt("inWeapon_", weapon) + KeyAt("_slot_", slot); }
}  // namespace

void ProjectileController::FillProjectilesList() {
  // One place for each type, so a type without data leaves null and doesn't shift the others.
  projectileList.assign(ValuesOf<ProjectileType>().size(), nullptr);
  // Records are placed by their own type, not in the order of loading. The type's number must be
  // smaller than the number of types, or at() throws; if two records share a type, the one loaded
  // later stays.
  for (Ref<ProjectileData> data : Content::LoadAll<ProjectileData>(projectilesDataResourcePath))
    projectileList.at(static_cast<size_t>(data->prefabType)) = data;
}

void ProjectileController::FillLinkArray() {
  // The records have to be there first, since both the size of the links and each prefab path come
  // from them.
  FillProjectilesList();
  LinkOnObject.assign(projectileList.size(), nullptr);
  for (ProjectileType type : ValuesOf<ProjectileType>()) {
    if (TypeToData(type))
      LinkOnObject[GetTypeIndex(type)] = GetPrefabByType(type);
    else if (type != ProjectileType::None)
      Dev::Logger::LogError("Cannot load projectile data: " + ToText(type));
  }
}

void ProjectileController::OnStart() {
  if (instance.Get() != this) return;  // a later copy, on its way out
  // The order matters: loading runs over the sizes that are set here, so with empty vectors it
  // would read nothing.
  InitializeData();
  LoadProjectileDataFromPlayerPrefs();
  LoadWeaponProjectileSlotsFromPlayerPrefs();
}

void ProjectileController::InitializeData() {
  // Without the weapon loader there are no weapons and therefore no slots; the counts are still
  // set up.
  int weapons = WeaponDataLoader::instance ? WeaponDataLoader::instance->GetPlayerCatapultsCount() : 0;
  projectilesInSlotsByWeapon.assign(weapons, {});
  playerProjectileCount.assign(projectileList.size(), 0);
}

void ProjectileController::LoadProjectileDataFromPlayerPrefs() {
  // The loop is bounded by the counts, so a type that was added after the last save starts at the
  // default of 0.
  for (int i = 0; IsIndexOf(playerProjectileCount, i); i++)
    SetProjectileCount(
        i, LoadSavedInt(KeyAt("projectile_", i), 0, KeyAt("Cannot load ", i) + " projectile purchase from PP"));
}

void ProjectileController::LoadWeaponProjectileSlotsFromPlayerPrefs() {
  for (int weapon = 0; IsIndexOf(projectilesInSlotsByWeapon, weapon); weapon++)
    for (int slot : {0, 1}) {
      std::string complaint = KeyAt("Cannot load ", weapon) + KeyAt(" weapon slot from PP -> ", slot);
      SetProjectileInSlot(weapon, slot,
                          static_cast<ProjectileType>(LoadSavedInt(ProjectileSlotKey(weapon, slot), 0, complaint)));
    }
}

void ProjectileController::SaveAllProjectileData() {
  for (int i = 0; IsIndexOf(playerProjectileCount, i); i++) SaveCount(i);
  for (int weapon = 0; IsIndexOf(projectilesInSlotsByWeapon, weapon); weapon++)
    for (int slot : {0, 1}) SaveSlot(weapon, slot);
}

void ProjectileController::SaveCount(int index) const {
  // The index isn't checked here; callers take it from a loop over the counts or have passed it
  // through at() before.
  Saved::SetInt(KeyAt("projectile_", index), playerProjectileCount[index]);
}

void ProjectileController::SaveSlot(int weapon, int slot) const {
  Saved::SetInt(ProjectileSlotKey(weapon, slot), static_cast<int>(GetProjectileInSlot(weapon, slot)));
}

Ref<ProjectileData> ProjectileController::TypeToData(ProjectileType type) const {
  // Gives null without a warning, both for a number outside the list and for a type that has no
  // data.
  return EntryOr(projectileList, static_cast<int>(type), nullptr);
}

// As TypeToData, but with a warning; for callers that have no use for a type without data.
Ref<ProjectileData> ProjectileController::Wanted(ProjectileType type) const {
  Ref<ProjectileData> data = TypeToData(type);
  if (!data) GameMessages::Warn("Cannot load projectile type" + ToText(type));
  return data;
}

ProjectileType ProjectileController::GetTypeByIndex(int projectileIndex) const {
  Ref<ProjectileData> data = EntryOr(projectileList, projectileIndex, nullptr);
  // Stone is the fallback for an index without data, so the result alone doesn't show whether the
  // index was known.
  return data ? data->prefabType : ProjectileType::Stone;
}

int ProjectileController::GetDamageByIndex(int typeIndex) const {
  Ref<ProjectileData> data = Wanted(static_cast<ProjectileType>(typeIndex));
  // Here and in the getters below, -1 stands for no data and isn't a real value.
  return data ? data->GetPrefabInshopDamage() : -1;
}

int ProjectileController::GetCountByIndex(int projectileIndex) const {
  // A count is never negative, so -1 can only mean a wrong index.
  return EntryOr(playerProjectileCount, projectileIndex, -1);
}

Ref<Sprite> ProjectileController::GetSpriteByType(ProjectileType type) const {
  return Wanted(type) ? TypeToData(type)->GetProjectileSprite() : nullptr;
}

int ProjectileController::GetCostByType(ProjectileType type) const {
  return Wanted(type) ? TypeToData(type)->GetProjectileCost() : -1;
}

float ProjectileController::GetRechargeByType(ProjectileType type) const {
  return Wanted(type) ? TypeToData(type)->GetProjectileRecharge() : -1;
}

int ProjectileController::GetCountByType(ProjectileType type) const {
  return Wanted(type) ? GetCountByIndex(GetTypeIndex(type)) : -1;
}

Ref<SceneObject> ProjectileController::GetPrefabInGridByType(ProjectileType type) const {
  return Wanted(type) ? TypeToData(type)->GetPrefabInGrid() : nullptr;
}

Ref<SceneObject> ProjectileController::GetPrefabByType(ProjectileType type) const {
  if (Ref<ProjectileData> data = TypeToData(type)) return GetPrefabFromResource(data->GetProjectilePrefabPath());
  GameMessages::Warn("Cannot load projectile type " + ToText(type));
  return nullptr;
}

Ref<SceneObject> ProjectileController::GetPrefabFromResource(const std::string& prefabName) const {
  // An empty name would ask for the folder itself, so it is turned away with its own warning.
  if (prefabName.empty()) {
    GameMessages::Warn("No prefab name specified");
    return nullptr;
  }
  Ref<SceneObject> prefab = Content::LoadTemplate(projectileResourcePath + prefabName);
  if (!prefab) GameMessages::Warn("No prefab at path " + projectileResourcePath + prefabName);
  return prefab;
}

void ProjectileController::SetProjectileCount(int index, int value) {
  // A negative count is reported and not stored; the old count stays.
  if (value < 0)
    return GameMessages::Report(KeyAt("PP returned ", index) + " projectile count " + std::to_string(value));
  playerProjectileCount.at(index) = value;
}

void ProjectileController::AddToStock(int index, int amount) {
  // Buying, using and restoring all end here, with a positive or negative amount: 3 in stock and a
  // pack of 10 give 13. If the sum is negative, the setter refuses it and the old count is saved
  // again.
  SetProjectileCount(index, SumWithoutOverflow(playerProjectileCount.at(index), amount));
  SaveCount(index);
}

void ProjectileController::BuyProjectileByType(ProjectileType type, int value) {
  // Here the caller chooses the amount; no message is sent and no price is taken.
  if (type != ProjectileType::Stone && TypeToData(type)) AddToStock(GetTypeIndex(type), value);
}

void ProjectileController::BuyProjectileByIndex(int index) {
  // Index 0 isn't sold, so it returns before the stock or the message.
  if (index == 0) return;
  // Takes no money. BuyProjectileForCurrentWeaponSlot has already paid when it calls this.
  AddToStock(index, projectilesInPack);
  GameMessages::ProjectileBought(index);
}

namespace {
ProjectileType ProjectileInSlotOfTank(int slotIndex) {
  auto weapon = GameMode::TankMode::TankModeManager::TankModel().CurrentWeapon();
  // A slot of the tank may hold no projectile at all; it is then treated as Stone, like an
  // unfilled slot of an ordinary weapon.
  return weapon->EquippedProjectiles().at(slotIndex).Projectile().value_or(ProjectileType::Stone);
}
}  // namespace

bool ProjectileController::BuyProjectileForCurrentWeaponSlot(int slotIndex) {
  // In the tank mode the slots belong to the tank's current weapon, otherwise to the selected
  // catapult.
  ProjectileType type = IsActiveScene(SceneIndex::TankMode) ? ProjectileInSlotOfTank(slotIndex)
                                                            : GetProjectileInSlotForCurrentWeapon(slotIndex);
  // Stops for an unfilled slot and for a type without data. The second check also keeps the cost
  // from being the -1 of a missing record, which would pass the check for money.
  if (type == ProjectileType::Stone || !TypeToData(type)) return false;
  int cost = GetCostByType(type);
  if (!DataManager::instance->CheckForEnoughMoney(cost)) {
    // Nothing has been changed at this point, so a refused purchase only sends its signals.
    EventManager::notEnoughMoney();
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Gold}});
    return false;
  }
  // Payment comes before the goods, and both use the cost that was checked above.
  PayForPack(type, cost);
  int index = GetTypeIndex(type);
  BuyProjectileByIndex(index);
  Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased(index, ShopPanelDataType::Projectiles, 0, cost,
                                                              Model::CurrencyType::Gold, 0);
  // Counts the gold spent on projectiles, not the number of projectiles.
  StatisticController::Instance().CoinsAmountPurchasedProjectiles += cost;
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
  return true;
}

void ProjectileController::PayForPack(ProjectileType type, int cost) {
  using namespace Grindle::Assets::Scripts::Analytics;
  // The achievements are optional; without them the purchase still goes through.
  if (AchievementManager::instance)
    AchievementManager::instance->AchievementProgress(AchievementType::MoneySpent, AchievementRegion::OneRound, cost);
  DataManager::instance->CheckoutMoney(cost);
  Analytics::Ingame_purchase(ToText(type), projectilesInPack, Analytics::IngamePurchaseType::InLevel,
                             Model::CurrencyType::Gold, cost);
}

void ProjectileController::UseProjectile(ProjectileType type) {
  if (!Wanted(type)) return;
  int index = GetTypeIndex(type);
  // An empty stock is caught here with a fitting warning; otherwise the setter would be offered -1
  // and report it as a bad saved count.
  if (playerProjectileCount.at(index) == 0)
    return GameMessages::Warn(KeyAt("Cannot use empty projectile type", index) + KeyAt(" in ->", SelectedWeapon()));
  // The task statistics and the event follow only after a projectile was really taken from the
  // stock.
  AddToStock(index, -1);
  PlayerTasksManager::Instance().SavePlayerTasksStatistics(PlayerTasks::SpendProjectiles, 1);
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                             {{"task", GameTaskType::PurchasedProjectileUse}, {"value", 1}});
}

void ProjectileController::SetProjectileInSlot(int weapon, int slot, ProjectileType type) {
  int number = static_cast<int>(type);
  // Saved numbers are cast to the type unchecked, so the range is tested here. A wrong number is
  // reported, and the slot keeps its projectile.
  if (!IsIndexOf(projectileList, number)) return GameMessages::Report(KeyAt("Wrong projectile index in slot ", number));
  projectilesInSlotsByWeapon.at(weapon).at(slot) = type;
}

void ProjectileController::PutInSlot(int weapon, int slot, ProjectileType type) {
  SetProjectileInSlot(weapon, slot, type);
  // Saves what the slot now holds, which is the earlier projectile if the new type was refused.
  SaveSlot(weapon, slot);
}

ProjectileType ProjectileController::GetProjectileInSlotForCurrentWeapon(int slot) const {
  return GetProjectileInSlot(SelectedWeapon(), slot);
}

int ProjectileController::GetProjectileIndexInSlot(int weaponIndex, int slotIndex) const {
  ProjectileType type = GetProjectileInSlot(weaponIndex, slotIndex);
  // Stone becomes -1 here, whereas GetAllProjectilesSlots and GetAllSlotsForWeapon give its
  // ordinary index.
  return type == ProjectileType::Stone ? -1 : GetTypeIndex(type);
}

std::vector<int> ProjectileController::GetAllProjectilesSlots(int slotIndex) const {
  std::vector<int> indices;
  // One entry per weapon, in weapon order, the same layout that OverwriteProjectileData takes for
  // each slot.
  for (const auto& slots : projectilesInSlotsByWeapon) indices.push_back(GetTypeIndex(slots.at(slotIndex)));
  return indices;
}

std::vector<int> ProjectileController::GetAllSlotsForWeapon(int weaponIndex) const {
  auto [first, second] = projectilesInSlotsByWeapon.at(weaponIndex);
  return {GetTypeIndex(first), GetTypeIndex(second)};
}

bool ProjectileController::CheckProjectileIsEquiped(ProjectileType type) const {
  auto [first, second] = projectilesInSlotsByWeapon.at(SelectedWeapon());
  return type == first || type == second;
}

bool ProjectileController::EquipProjectile(int weaponIndex, ProjectileType type, bool needSound) {
  auto [first, second] = projectilesInSlotsByWeapon.at(weaponIndex);
  // Slot 0 is preferred if it holds Stone, unless the type already stands in slot 1.
  bool intoFirst = first == ProjectileType::Stone && type != second;
  // Otherwise only slot 1 is left, and it must hold Stone. With X and Stone, a new Y goes into
  // slot 1, while X is refused as already present; with X and Y, Z is refused because both slots
  // are taken. No projectile is ever pushed out.
  if (!intoFirst && (type == first || second != ProjectileType::Stone)) return false;
  if (needSound) SoundsManager::PlaySound("ProjectileEquip");
  PutInSlot(weaponIndex, intoFirst ? 0 : 1, type);
  return true;
}

bool ProjectileController::TryEquipProjectile(ProjectileType type, bool needSound) {
  if (!WeaponDataLoader::instance->IsProjectileForCurrentWeapon(type)) return false;
  EquipProjectile(SelectedWeapon(), type, needSound);
  // True means that the current weapon can fire this type. EquipProjectile may still have left the
  // slots as they were.
  return true;
}

void ProjectileController::EquipProjectileForCurrentWeapon(ProjectileType type, int slotIndex) {
  // Replaces whatever is in the given slot, without the search for a free one that EquipProjectile
  // does.
  PutInSlot(SelectedWeapon(), slotIndex, type);
}

void ProjectileController::OverwriteProjectileData(const std::vector<int>& first, const std::vector<int>& second,
                                                   const std::vector<int>& count) {
  for (int weapon = 0; IsIndexOf(projectilesInSlotsByWeapon, weapon); weapon++)
    for (int slot : {0, 1})
      RestoreValue(KeyAt("Cannot overwrite projectile slot ", slot) + " data", [&] {
        // SetProjectileInSlot keeps the old type when the number is wrong. Putting Stone there
        // first means that a bad entry in the saved game ends as Stone and not as the projectile
        // from before.
        SetProjectileInSlot(weapon, slot, ProjectileType::Stone);
        PutInSlot(weapon, slot, static_cast<ProjectileType>(EntryOr(slot == 0 ? first : second, weapon, 0)));
      });
  // Also goes over types that the saved game doesn't know; they end with a count of 0.
  for (int i = 0; IsIndexOf(playerProjectileCount, i); i++)
    RestoreValue(KeyAt("Cannot overwrite projectile count ", i) + " data", [&] {
      // AddToStock adds to what is there, so the count must start at 0: a saved 7 gives 0 + 7 = 7.
      // A negative entry is refused, and the 0 is what gets saved.
      playerProjectileCount[i] = 0;
      AddToStock(i, EntryOr(count, i, 0));
    });
}

}  // namespace Logic::Global
