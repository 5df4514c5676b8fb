/*
 * Makes the loader for a kind of goods and hands it over ready to be asked. Create picks the class
 * through NewLoaderOf, then copies in the parent position, the tower slot and the body region that
 * were set on the factory. These have to be set before Create, as a loader doesn't see later
 * changes to the factory. The factory keeps them, so the next Create uses the same values unless
 * they are set again.
 */
#include "game/shop/loaders/ShopDataLoaderFactory.h"

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/castle/ClothesShopDataLoader.h"
#include "game/shop/loaders/castle/GroundDefenceShopDataLoader.h"
#include "game/shop/loaders/castle/OtherItemsShopDataLoader.h"
#include "game/shop/loaders/castle/PassiveLightShopDataLoader.h"
#include "game/shop/loaders/castle/PlayerPetShopDataLoader.h"
#include "game/shop/loaders/castle/ProjectilesShopDataLoader.h"
#include "game/shop/loaders/castle/ShieldShopDataLoader.h"
#include "game/shop/loaders/castle/SkillsShopDataLoader.h"
#include "game/shop/loaders/castle/SpotlightShopDataLoader.h"
#include "game/shop/loaders/castle/TowerShopDataLoader.h"
#include "game/shop/loaders/castle/TowerSpecialWeaponShopDataLoader.h"
#include "game/shop/loaders/castle/TowerWeaponShopDataLoader.h"
#include "game/shop/loaders/castle/WeaponShopDataLoader.h"
#include "game/shop/loaders/tank/TankClothesShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeProjectilesShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankPartsShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankPlatformShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankShieldsShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankSkillsShopDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankSubWeaponDataLoader.h"
#include "game/shop/loaders/tank/TankModeTankWeaponShopDataLoader.h"

// The result is a new loader that the caller owns. It is held by its base type, whose virtual
// destructor lets it be deleted that way.
static std::unique_ptr<ShopDataLoader> NewLoaderOf(ShopPanelDataType kind) {
  switch (kind) {
    // The compiler can't tell whether a kind and its loader belong together, since each of these
    // converts to the same base pointer. A wrong pair would build and list the wrong goods.
    case ShopPanelDataType::Weapons: return std::make_unique<WeaponShopDataLoader>();
    case ShopPanelDataType::Projectiles: return std::make_unique<ProjectilesShopDataLoader>();
    case ShopPanelDataType::Shields: return std::make_unique<ShieldShopDataLoader>();
    case ShopPanelDataType::GroundDefences: return std::make_unique<GroundDefenceShopDataLoader>();
    case ShopPanelDataType::Towers: return std::make_unique<TowerShopDataLoader>();
    case ShopPanelDataType::TowerSlot: return std::make_unique<TowerWeaponShopDataLoader>();
    case ShopPanelDataType::Armour: return std::make_unique<ClothesShopDataLoader>();
    case ShopPanelDataType::Skills: return std::make_unique<SkillsShopDataLoader>();
    case ShopPanelDataType::TowerSpecialSlot: return std::make_unique<TowerSpecialWeaponShopDataLoader>();
    case ShopPanelDataType::Spotlight: return std::make_unique<SpotlightShopDataLoader>();
    case ShopPanelDataType::PassiveLight: return std::make_unique<PassiveLightShopDataLoader>();
    case ShopPanelDataType::Pets: return std::make_unique<PlayerPetShopDataLoader>();
    case ShopPanelDataType::EventItems: return std::make_unique<OtherItemsShopDataLoader>();
    case ShopPanelDataType::TankMode_Tank: return std::make_unique<TankModeTankPlatformShopDataLoader>();
    case ShopPanelDataType::TankMode_Modules: return std::make_unique<TankModeTankPartsShopDataLoader>();
    case ShopPanelDataType::TankMode_Weapons: return std::make_unique<TankModeTankWeaponShopDataLoader>();
    case ShopPanelDataType::TankMode_Skills: return std::make_unique<TankModeTankSkillsShopDataLoader>();
    case ShopPanelDataType::TankMode_Shields: return std::make_unique<TankModeTankShieldsShopDataLoader>();
    case ShopPanelDataType::TankMode_Equipment: return std::make_unique<TankModeTankSubWeaponDataLoader>();
    case ShopPanelDataType::TankMode_Projectiles: return std::make_unique<TankModeProjectilesShopDataLoader>();
    case ShopPanelDataType::TankMode_Armour: return std::make_unique<TankClothesShopDataLoader>();
    // A kind without a case ends up here silently, so a new kind needs its own case before the
    // shop can list it.
    default: return nullptr;
  }
}

std::unique_ptr<ShopDataLoader> ShopDataLoaderFactory::Create(ShopPanelDataType kind) const {
  std::unique_ptr<ShopDataLoader> loader = NewLoaderOf(kind);
  // The setters below would otherwise be called on null, so the caller has to check for null too.
  if (!loader) return nullptr;
  // A position in the parent's list, not an item index. ParentItem translates it, and loaders that
  // list by parent read it as early as ListItems, so it must be in place before GetPlayerData.
  loader->SetParentItem(parentIndex);
  loader->SetSelectedTowerSlot(slotIndex);
  // The three settings are passed on whatever the kind is. A loader that has no use for one, as
  // ShieldShopDataLoader has none for the region, just leaves it unread.
  loader->LoadSpecificBodyRegion(bodyRegion);
  return loader;
}
