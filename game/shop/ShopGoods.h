#pragma once
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/ShopSorterModule.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/items/AdditionalShopData.h"
#include "game/shop/items/ShopData.h"

// Who keeps which goods, and the rules about them that the shop's list, cells and buttons share.
// For source files only: it includes every inventory.
namespace ShopGoods {
using Kind = ShopPanelDataType;
using TankMode = Logic::Global::GameMode::TankMode::TankModeManager;

inline auto& Player() { return *Logic::Global::DataManager::instance; }
inline auto& Weapons() { return *WeaponDataLoader::instance; }
inline auto& Projectiles() { return *Logic::Global::ProjectileController::instance; }
inline auto& Shields() { return *Logic::Global::ShieldController::instance; }
inline auto& Defences() { return *Logic::Global::GroundDefenceManager::instance; }
inline auto& Towers() { return *Logic::Global::PlayerTowerManager::instance; }
inline auto& SpecialWeapons() { return *Towers().specialTowerWeapons; }
inline auto& Clothes() { return *Logic::Global::ClothesManager::instance; }
inline auto& Skills() { return *Logic::Global::SkillsManager::instance; }
inline auto& Spotlights() { return DarkModeManager::instance->spotlightData; }
inline auto& PassiveLights() { return DarkModeManager::instance->passiveLightData; }
inline auto& Pets() { return *Logic::Global::PlayerPetsManager::instance; }
inline auto& Garage() { return TankMode::TankModel(); }

inline int ItemAt(Kind kind, int position) {
  return ShopSorterModule::InverseTransformIndexForSelectedItem(kind, position);
}
inline int PositionOf(Kind kind, int item) { return ShopSorterModule::TransformIndexForSelectedItem(kind, item); }

inline bool IsClothes(Kind kind) { return kind == Kind::Armour || kind == Kind::TankMode_Armour; }
inline bool IsProjectiles(Kind kind) { return kind == Kind::Projectiles || kind == Kind::TankMode_Projectiles; }
inline bool IsTowerMount(Kind kind) { return kind == Kind::TowerSlot || kind == Kind::TowerSpecialSlot; }
inline bool IsDefaultProjectile(Kind kind, int position) { return IsProjectiles(kind) && position == 0; }

// The kind from whose list the tab of this one is entered, or None.
Kind ParentKind(Kind kind);
// Where the weapon, tower or platform that is in use stands in its list; 0 for goods that belong to none.
int EquippedParentPosition(Kind kind);
// Whether the weapon, tower or platform that these goods are for is owned. Skills are for any weapon.
bool IsParentBought(Kind kind, int parentPosition);

inline bool IsShown(const ShopDataPtr& good) { return good && good->GetBigItemSprite() && !good->GetSkipInScroll(); }
// Else by the castle's days, as the shells of both.
bool OpensByTankLevel(Kind kind, const ShopData& good);
// Its level is won, or the player has it anyway.
bool IsOpen(const ShopData& good, const AdditionalShopData& list);

// What each slot of this platform holds; below 1 for an empty one.
std::vector<int> SubWeaponsOn(int platform);
// Its stock, less the pieces that stand in slots. Projectiles and skills fill a slot with their whole stock.
int SpareCount(Kind kind, const ShopData& good, int parent);

// Positions in the list of a tower's slot, of what is mounted there; 0 when that is nothing.
int MountedWeaponPosition(int tower, int slot);
int MountedSpecialWeaponPosition(int tower, int slot);

inline auto ModuleOf(int platformUid, int uid) {
  auto platform = Garage().Tanks()[platformUid];
  return platform ? platform->Modules()[uid] : nullptr;
}

// Hands on the shop actions of a good of the garage, whichever its kind. False when there is no such good.
template <class Act>
bool WithGarageActions(Kind kind, int uid, int platformUid, Act act) {
  auto on = [&](const auto& item) { return item && act(item->ShopActions()); };
  switch (kind) {
    case Kind::TankMode_Tank: return on(Garage().Tanks()[uid]);
    case Kind::TankMode_Modules: return on(ModuleOf(platformUid, uid));
    case Kind::TankMode_Weapons: return on(Garage().Weapons()[uid]);
    case Kind::TankMode_Skills: return on(Garage().Skills()[uid]);
    case Kind::TankMode_Shields: return on(Garage().Shields()[uid]);
    case Kind::TankMode_Equipment: return on(Garage().SubWeapons()[uid]);
    default: return false;
  }
}
}  // namespace ShopGoods
