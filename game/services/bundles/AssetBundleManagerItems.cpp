/*
 * Tells whether an item at a given upgrade is listed in the bundle that is loaded now. Each method
 * takes the player's or the tank mode's bundle, loads a descriptor from it under a fixed asset
 * name and lets that descriptor answer. Without the bundle or the descriptor the item counts as
 * not loaded. No answer is kept here, so the result changes as soon as another version of the
 * bundle takes over.
 */
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/BundleAssets.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerPassiveLightData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerPetData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerSpecialTowerWeaponData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerSpotlightData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerTankData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerTankModuleData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerTowerData.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerWeaponData.h"

using namespace Model::AssenBundles;
using namespace Model::AssetBundles;

// Asks for the pair of name and upgrade, so a weapon may be loaded at one upgrade and not at
// another.
bool AssetBundleManager::IsWeaponLoaded(const ItemName& weapon, int upgrade) const {
  auto listed = AssetOfBundle<AssetBundlePlayerWeaponData>(GetBundleByType(AssetBundleType::PLAYER), "Weapons");
  return listed && listed->IsContainsWeapon(weapon.name, upgrade);
}

bool AssetBundleManager::IsTowerLoaded(const ItemName& tower, int upgrade) const {
  auto listed = AssetOfBundle<AssetBundlePlayerTowerData>(GetBundleByType(AssetBundleType::PLAYER), "Towers");
  return listed && listed->IsContainsTower(tower.name, upgrade);
}

// Special weapons have a list and a descriptor type of their own; being in "Weapons" does not
// count here.
bool AssetBundleManager::IsTowerSpecialWeaponLoaded(const ItemName& weapon, int upgrade) const {
  auto listed = AssetOfBundle<AssetBundlePlayerSpecialTowerWeaponData>(GetBundleByType(AssetBundleType::PLAYER),
                                                                       "SpecialWeapons");
  return listed && listed->IsContainsWeapon(weapon.name, upgrade);
}

bool AssetBundleManager::IsSpotlightLoaded(const ItemName& spotlight, int upgrade) const {
  auto listed = AssetOfBundle<AssetBundlePlayerSpotlightData>(GetBundleByType(AssetBundleType::PLAYER), "Spotlights");
  return listed && listed->IsContainsSpotlights(spotlight.name, upgrade);
}

bool AssetBundleManager::IsPassiveLightLoaded(const ItemName& light, int upgrade) const {
  auto listed =
      AssetOfBundle<AssetBundlePlayerPassiveLightData>(GetBundleByType(AssetBundleType::PLAYER), "PassiveLight");
  return listed && listed->IsContainsPassiveLight(light.name, upgrade);
}

bool AssetBundleManager::IsPlayerPetLoaded(const ItemName& pet, int upgrade) const {
  // The asset name is matched as text, including its space, so it has to stay the same as in the
  // bundle.
  auto listed = AssetOfBundle<AssetBundlePlayerPetData>(GetBundleByType(AssetBundleType::PLAYER), "Pet data");
  return listed && listed->IsContainsPets(pet.name, upgrade);
}

// Uses the same descriptor type and asset name as IsWeaponLoaded; the bundle type alone keeps the
// two sets of weapons apart.
bool AssetBundleManager::IsTankWeaponLoaded(const ItemName& weapon, int upgrade) const {
  auto listed =
      AssetOfBundle<AssetBundlePlayerWeaponData>(GetBundleByType(AssetBundleType::TANKMODE_PLAYER), "Weapons");
  return listed && listed->IsContainsWeapon(weapon.name, upgrade);
}

// Platforms and modules are identified by uid, where the other items here go by name.
bool AssetBundleManager::IsTankPlatformLoaded(ItemUid platform, int upgrade) const {
  auto listed =
      AssetOfBundle<AssetBundlePlayerTankData>(GetBundleByType(AssetBundleType::TANKMODE_PLAYER), "TankPlatforms");
  return listed && listed->IsContainsTank(platform.uid, upgrade);
}

bool AssetBundleManager::IsTankModuleLoaded(ItemUid module, int upgrade) const {
  auto listed =
      AssetOfBundle<AssetBundlePlayerTankModuleData>(GetBundleByType(AssetBundleType::TANKMODE_PLAYER), "TankModules");
  return listed && listed->IsContainsModule(module.uid, upgrade);
}
