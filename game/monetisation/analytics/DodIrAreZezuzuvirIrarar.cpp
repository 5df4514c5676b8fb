/*
 * Turns goods, known elsewhere by kind and index, into short names for analytics. GetCurrentItems
 * finds what the player has selected, and IndexToString names any given item: it filters out empty
 * slots, asks NameOfGood and cuts the result to length. NameOfGood handles the common kinds and
 * leaves the remaining ones to NameOfTankGood. The tank's own pieces come from TankFacts with
 * their names ready, so they skip the lookup by index.
 */
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

#include "game/core/util/Logger.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/analytics/TankFacts.h"
#include "runtime/text/Format.h"

namespace Logic::Additional::Modules {

namespace {
// The shorter limit leaves room for the upgrade: 29 characters, an underscore and two digits make
// 32. An upgrade of 100 or more would go past it.
constexpr int longestName = 32, longestNameBeforeUpgrade = 29;

std::string NameOfTankGood(int index, ShopPanelDataType kind, int platform) {
  using enum ShopPanelDataType;
  const TankModeTanksDataContainer& goods =
      *Logic::Global::GameMode::TankMode::TankModeManager::instance->dataContainer;
  switch (kind) {
    case TankMode_Tank: return goods.availableTanks.at(index)->Name();
    // Modules belong to a tank, so platform picks the tank and index the module within it. The
    // other kinds ignore platform.
    case TankMode_Modules: return goods.availableTanks.at(platform)->modules.at(index)->Name();
    case TankMode_Weapons: return goods.availableWeapons.at(index)->Name();
    case TankMode_Skills: return goods.availableSkills.at(index)->Name();
    case TankMode_Shields: return goods.availableShields.at(index)->Name();
    case TankMode_Equipment: return goods.availableSubWeapons.at(index)->Name();
    // An unhandled kind gives "Not_set", distinct from the "NotSet" that IndexToString returns
    // after an exception.
    default: return "Not_set";
  }
}

std::string NameOfGood(int index, ShopPanelDataType kind, int parentIndex) {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  switch (kind) {
    case Weapons: return ToText(WeaponDataLoader::instance->IndexToType(index));
    case Projectiles:
    case TankMode_Projectiles: return ToText(ProjectileController::instance->GetTypeByIndex(index));
    case Shields: return ToText(ShieldController::instance->GetTypeByIndex(index));
    case GroundDefences: return ToText(GroundDefenceManager::instance->IndexToType(index));
    case TowerSlot: return ToText(PlayerTowerManager::instance->WeaponIndexToType(index));
    case Skills: return ToText(SkillsManager::instance->IndexToType(index));
    case TowerSpecialSlot:
      return ToText(PlayerTowerManager::instance->specialTowerWeapons->SpecialWeaponIndexToType(index));
    case Pets: return ToText(PlayerPetsManager::instance->IndexToType(index));
    case Spotlight: return ToText(DarkModeManager::Instance().spotlightData.IndexToType(index));
    case PassiveLight: return ToText(DarkModeManager::Instance().passiveLightData.IndexToType(index));
    // Towers and armour sets are named by their number alone, as in "tower_3". No manager is
    // asked, so an index out of range isn't noticed here.
    case Towers: return "tower_" + std::to_string(index);
    case Armour: return "set_" + std::to_string(index);
    case TankMode_Armour: return "TankSet_" + std::to_string(index);
    // Here parentIndex becomes the platform, which matters for modules only.
    default: return NameOfTankGood(index, kind, parentIndex);
  }
}

std::string NameOfPiece(const TankFacts::Piece& piece) {
  return piece.name.empty() ? "Empty" : piece.name.substr(0, longestName);
}
}  // namespace

// The selection is read outside the try block of IndexToString, so the managers must exist by now,
// and an exception from them goes to the caller.
std::string DodIrAreZezuzuvirIrarar::GetCurrentItems(ShopPanelDataType dataType) {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  // Cuts the name before adding the upgrade, so that a long name can't push the number out:
  // "Cannon" at upgrade 3 gives "Cannon_3".
  auto withUpgrade = [&](int index, int upgrade) {
    return FormatFixed("{0}_{1}", IndexToString(index, dataType, longestNameBeforeUpgrade), upgrade);
  };
  Ref<PlayerTowerManager> towers = PlayerTowerManager::instance;
  switch (dataType) {
    case Weapons:
      return withUpgrade(DataManager::instance->GetSelectedCatapult(),
                         DataManager::instance->GetCurrentWeaponUpgrade());
    case Shields: return IndexToString(ShieldController::instance->GetSelectedShield(), dataType, longestName);
    case Towers: return withUpgrade(towers->GetSelectedTower(), towers->GetCurrentTowerUpgrade());
    case TowerSpecialSlot: {
      int weapon = towers->GetAnySpecialEquipedWeapon(towers->GetSelectedTower());
      // An empty slot has no upgrade to ask for, so 0 stands in and the result is "Empty_0".
      return withUpgrade(weapon, weapon == NoItem ? 0 : towers->specialTowerWeapons->GetWeaponUpgrade(weapon));
    }
    case Pets: return IndexToString(PlayerPetsManager::instance->GetSelectedItem(), dataType, longestName);
    case TankMode_Tank: return NameOfPiece(TankFacts::Current().platform);
    case TankMode_Weapons: return NameOfPiece(TankFacts::Current().weapon);
    case TankMode_Shields: return NameOfPiece(TankFacts::Current().shield);
    // Kinds without a single selected item give empty text, not "Empty", which means an empty
    // slot.
    default: return "";
  }
}

std::string DodIrAreZezuzuvirIrarar::IndexToString(int itemIndex, ShopPanelDataType dataType, int limit,
                                                   int parentIndex) {
  // Checked first, because an empty slot is normal and shouldn't reach the lookup or the error
  // log.
  if (itemIndex == NoItem) return "Empty";
  try {
    // A name shorter than the limit stays whole.
    return NameOfGood(itemIndex, dataType, parentIndex).substr(0, limit);
  } catch (const std::exception&) {
    // A failed lookup mustn't stop the event, so it is logged with its kind and index and a marker
    // is returned instead.
    Dev::Logger::LogError(FormatFixed("Error in analytics: {0} {1}", dataType, itemIndex));
    return "NotSet";
  }
}

}  // namespace Logic::Additional::Modules
