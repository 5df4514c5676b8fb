/*
 * Works out the order in which the shop shows its goods, from sorting lists that name goods and
 * the catalogue's natural order of ids. Sort builds a list of ids for each kind, and the static
 * queries turn ids into positions and back. For a kind that has not been sorted, they fall back to
 * the natural order or hand the index back unchanged. A list recorded through KeepAnswered takes
 * precedence over the computed one when indexes are converted.
 */
#include "game/economy/ShopSorterModule.h"

#include "game/core/events/EventManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/shop/sorting/ShopCatalogue.h"
#include "runtime/Log.h"

namespace ShopSorting {
using namespace Logic::Global;

template <class Inventory, class Good>
std::optional<int> IndexIn(const Inventory& inventory, Ref<Good> good) {
  int index = 0;
  return inventory.TryDataToIndex(good, index) ? std::optional(index) : std::nullopt;
}

// These overloads choose the inventory by the type of the good, so that the generic lambda in
// Generate can resolve any list. The inventories must exist by then.
static std::optional<int> IdOf(Ref<WeaponData> good) { return IndexIn(*WeaponDataLoader::instance, good); }
static std::optional<int> IdOf(Ref<SkillData> good) { return IndexIn(*SkillsManager::instance, good); }
static std::optional<int> IdOf(Ref<ClothesSetData> good) { return IndexIn(*ClothesManager::instance, good); }
static std::optional<int> IdOf(Ref<TowerWeaponData> good) { return IndexIn(*PlayerTowerManager::instance, good); }
static std::optional<int> IdOf(Ref<TowerSpecialWeaponData> good) {
  return IndexIn(*PlayerTowerManager::instance->specialTowerWeapons, good);
}
static std::optional<int> IdOf(Ref<ShieldData> good) { return IndexIn(*ShieldController::instance, good); }
static std::optional<int> IdOf(Ref<GroundDefenceData> good) { return IndexIn(*GroundDefenceManager::instance, good); }
static std::optional<int> IdOf(Ref<SpotlightTowerData> good) {
  return IndexIn(DarkModeManager::instance->spotlightData, good);
}
static std::optional<int> IdOf(Ref<PassiveLightingData> good) {
  return IndexIn(DarkModeManager::instance->passiveLightData, good);
}
static std::optional<int> IdOf(Ref<::Model::PlayerPetData> good) { return IndexIn(*PlayerPetsManager::instance, good); }
// Goods that carry their own id need no inventory to look it up.
template <std::derived_from<IHasUIDGetter> Good>
std::optional<int> IdOf(Ref<Good> good) {
  return good->Uid();
}

// Relies on the order of the enum: tank kinds must stand from TankMode_Tank onward, and all others
// before it.
static bool IsOfTank(ShopPanelDataType kind) { return kind >= ShopPanelDataType::TankMode_Tank; }
static bool IsClothes(ShopPanelDataType kind) {
  return kind == ShopPanelDataType::Armour || kind == ShopPanelDataType::TankMode_Armour;
}
}  // namespace ShopSorting

void ShopSorterModule::OnCreated() {
  // The first module lives on across scenes; a later one removes itself before it subscribes to
  // anything.
  if (instance) return Destroy(Ref<Component>(this));
  instance = this;
  Scenes::Keep(object);
  EventManager::sceneLoad.Add(this, &ShopSorterModule::ForgetAnswers);
}

Routine ShopSorterModule::Sort() {
  // The inventories and the catalogue must be filled by the end of this wait, since ids are
  // resolved right after it.
  co_await Seconds(0.5f);
  RegenerateAllIndexes();
  co_await NextFrame();
  // Slot queries work with weapon types and not with indexes, so the order is translated here
  // once.
  for (int index : sortedIndexes[ShopPanelDataType::TowerSlot])
    sortedTowerWeaponTypes.push_back(Logic::Global::PlayerTowerManager::instance->WeaponIndexToType(index));
}

void ShopSorterModule::RegenerateAllIndexes() {
  using enum ShopPanelDataType;
  // Cleared before the check below, so that missing sorting data leaves no stale order behind.
  sortedIndexes.clear();
  ForgetAnswers();
  if (!sortingData) return Log::Error("The shop has no sorting data");
  for (ShopPanelDataType kind :
       {Weapons, Armour, GroundDefences, Shields, Skills, TowerSpecialSlot, TowerSlot, Spotlight, PassiveLight, Pets,
        Towers, TankMode_Tank, TankMode_Modules, TankMode_Armour, TankMode_Weapons, TankMode_Shields,
        TankMode_Equipment, TankMode_Skills})
    sortedIndexes.emplace(kind, Generate(kind));
}

std::vector<int> ShopSorterModule::Generate(ShopPanelDataType kind) const {
  using namespace ShopSorting;
  std::vector<int> all = ShopCatalogue::NaturalOrder(kind), order;
  // A good that is named twice keeps its first place.
  auto add = [&](int id) {
    if (FirstIndexOf(order, id) < 0) order.push_back(id);
  };
  sortingData->VisitList(kind, [&](const auto& list) {
    for (const auto& entry : list) {
      std::optional<int> id = entry.Data() ? IdOf(entry.Data()) : std::nullopt;
      // Entries without data, or unknown to their inventory, are passed over without a message.
      if (!id) continue;
      if (FirstIndexOf(all, *id) >= 0)
        add(*id);
      else if (!IsClothes(kind))  // those are the other mode's
        Log::Error("The shop's sorting names a good that the garage does not hold: " + entry.Data()->Path());
    }
  });
  // Goods that the list leaves out follow in natural order: with ids 0 1 2 3 and a list naming 2
  // and 0, the result is 2 0 1 3. Tank goods and clothes appear only if they are named.
  if (!IsOfTank(kind) && !IsClothes(kind)) std::ranges::for_each(all, add);
  return order;
}

// Null means that the kind is not sorted. The pointer leads into the module's own map, so it must
// not be kept across a rebuild.
const std::vector<int>* ShopSorterModule::RequestSortingIndexes(ShopPanelDataType kind) {
  return instance && instance->sortedIndexes.contains(kind) ? &instance->sortedIndexes[kind] : nullptr;
}

// Turns an id into its position: in a list 2 0 3, id 0 is at position 1. An id that is not listed
// comes back unchanged.
int ShopSorterModule::TransformIndexForSelectedItem(ShopPanelDataType kind, int originalIndex) {
  int position = RequestSortingIndexes(kind) ? FirstIndexOf(ListedIndexes(kind), originalIndex) : -1;
  return position < 0 ? originalIndex : position;
}

// The way back: in the same list 2 0 3, position 2 gives id 3, and a position outside the list
// comes back as it is.
int ShopSorterModule::InverseTransformIndexForSelectedItem(ShopPanelDataType kind, int index) {
  if (!RequestSortingIndexes(kind)) return index;
  std::vector<int> listed = ListedIndexes(kind);
  return IsIndexOf(listed, index) ? listed[index] : index;
}

std::vector<TowerWeaponType> ShopSorterModule::RequestTowerSlotSortingIndexes(int towerIndex, int slotIndex) {
  auto accepted = Logic::Global::PlayerTowerManager::instance->GetAllWeaponsForTowerSlot(towerIndex, slotIndex);
  if (!RequestSortingIndexes(ShopPanelDataType::TowerSlot)) return accepted;
  std::vector<TowerWeaponType> sorted;
  // Keeps the sorted order but repeats a type as often as the slot accepts it: accepted A A B,
  // sorted B A, gives B A A. A type without a place in the sorted list drops out.
  for (TowerWeaponType type : instance->sortedTowerWeaponTypes)
    sorted.insert(sorted.end(), std::ranges::count(accepted, type), type);
  return sorted;
}

std::vector<int> ShopSorterModule::DisplayOrder(ShopPanelDataType kind) {
  const std::vector<int>* sorted = RequestSortingIndexes(kind);
  return sorted ? *sorted : ShopCatalogue::NaturalOrder(kind);
}

std::vector<int> ShopSorterModule::AvailableIndexes(ShopPanelDataType kind) {
  std::vector<int> indexes = DisplayOrder(kind);
  // Goods that are not loaded are removed, so the positions count only what is left.
  std::erase_if(indexes, [kind](int index) { return !ShopCatalogue::IsLoaded(kind, index); });
  return indexes;
}

std::vector<int> ShopSorterModule::ListedIndexes(ShopPanelDataType kind) {
  return instance && instance->answeredIndexes.contains(kind) ? instance->answeredIndexes[kind]
                                                              : AvailableIndexes(kind);
}

// Whoever shows a list other than the computed one records it here, so that later conversions of
// positions refer to that same list.
void ShopSorterModule::KeepAnswered(ShopPanelDataType kind, const std::vector<int>& indexes) {
  if (instance) instance->answeredIndexes[kind] = indexes;
}
