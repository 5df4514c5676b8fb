// How each kind of goods is bought and upgraded.
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "runtime/text/Format.h"

namespace ShopGoods {
namespace {
// Buys and upgrades the selected good. BuyEvent and UpgradeEvent check whether the deal makes
// sense, then split by castle and tank. Castle inventories give no answer, so HasSelectedGrown
// compares the good's record before and after. The tank side goes through the garage's shop
// actions and reports its deals through LogPurchaseBuy, under names built by NameInReports.
std::string PlatformName(int uid) { return TankMode::TanksDataContainer()[uid]->tankName; }

std::string ModuleName(int platformUid, Ref<TankModeTankModuleData> module, int level) {
  return FormatFixed("{0}-{1}-#{2}", PlatformName(platformUid), module->moduleName, level);
}

// How the reports call a good of the garage as it is now.
std::string NameInReports(Kind kind, int uid, int platformUid, bool isUpgrade) {
  // Upgrades count from 0 but are reported from 1, so a good without upgrades is called "#1".
  auto levelled = [](const std::string& name, const auto& item) {
    return FormatFixed("{0} #{1}", name, item->Upgrade() + 1);
  };
  // These goods get a number only when upgraded; a purchase is reported under the bare name.
  auto stocked = [&](Ref<Asset> data, const auto& item) {
    return isUpgrade ? levelled(data->Name(), item) : data->Name();
  };
  auto platforms = TankMode::TanksDataContainer();
  switch (kind) {
    case Kind::TankMode_Tank:
      // Upgrading a tank is reported as a level of its main module, buying one as the tank itself.
      return isUpgrade ? ModuleName(uid, platforms[uid]->mainModule, Garage().Tanks()[uid]->Level())
                       : levelled(PlatformName(uid), Garage().Tanks()[uid]);
    case Kind::TankMode_Modules:
      return ModuleName(platformUid, platforms[platformUid]->GetModuleDataByUID(uid),
                        ModuleOf(platformUid, uid)->Level());
    case Kind::TankMode_Weapons:
      return FormatFixed("{0}-#{1}", TankMode::WeaponsDataContainer()[uid]->weaponName,
                         Garage().Weapons()[uid]->Level());
    case Kind::TankMode_Skills: return stocked(TankMode::SkillsDataContainer()[uid], Garage().Skills()[uid]);
    case Kind::TankMode_Shields:
      return levelled(TankMode::ShieldsDataContainer()[uid]->shieldName, Garage().Shields()[uid]);
    // Every kind without a case is taken for a sub-weapon, so a new garage kind with other data
    // needs its own case above.
    default: return stocked(TankMode::SubWeaponsDataContainer()[uid], Garage().SubWeapons()[uid]);
  }
}
}  // namespace
}  // namespace ShopGoods

bool ShopManager::BuyEvent() {
  ShopDataPtr good = Selected();
  if (!good || !IsParentBought(currentType)) return false;
  // Stackable goods can be bought again and again, the others once.
  if (!loadedAdditionalData.ItemIsStackable() && good->IsItemBought()) return false;
  int item = good->GetItemIndex();
  return currentType < Kind::TankMode_Tank ? BuyForCastle(item) : BuyForTank(item);
}

bool ShopManager::BuyForCastle(int item) {
  using namespace ShopGoods;
  switch (currentType) {
    case Kind::Weapons: Player().BuyWeapon(item, true); break;
    case Kind::Projectiles: Projectiles().BuyProjectileByIndex(item); break;
    case Kind::Shields: Shields().BuyShield(item); break;
    case Kind::GroundDefences: Defences().BuyDefence(item); break;
    case Kind::Towers:
      Towers().BuyTower(item, false);
      Reload(CurrentSelectedIndex + 1);  // its turn has come
      break;
    case Kind::TowerSlot: Towers().BuyWeapon(item); break;
    case Kind::Armour: Clothes().BuyArmour(item, CharaterRegionToLoad, false); break;
    case Kind::Skills: Skills().BuySkill(item); break;
    case Kind::TowerSpecialSlot: SpecialWeapons().BuySpecialWeapon(item, false); break;
    case Kind::Spotlight: Spotlights().BuyItem(item, false); break;
    case Kind::PassiveLight: PassiveLights().BuyItem(item, false); break;
    case Kind::Pets: Pets().BuyItem(item, false); break;
    default: return false;
  }
  return HasSelectedGrown();
}

// The castle's inventories don't say whether they did as asked: the good's record tells.
bool ShopManager::HasSelectedGrown() const {
  // Selected still gives the record loaded with the list, while the loader supplies a fresh one.
  // Both are needed, so this must run before the list's record is replaced.
  ShopDataPtr before = Selected(), now = dataLoader->DataItemChanged(CurrentSelectedIndex);
  // Any one gain is enough: newly owned, a count up from 10 to 20, or a higher upgrade. For the
  // bought flag, greater means false became true. No fresh record counts as failure.
  return now && (now->IsItemBought() > before->IsItemBought() || now->GetItemCount() > before->GetItemCount() ||
                 now->GetItemUpgrade() > before->GetItemUpgrade());
}

bool ShopManager::BuyForTank(int item) {
  using namespace ShopGoods;
  if (currentType == Kind::TankMode_Projectiles) {
    Projectiles().BuyProjectileByIndex(item);
    // Projectiles are logged with 10, the other tank goods with 1.
    LogPurchaseBuy(std::string(ToText(Projectiles().GetTypeByIndex(item))), 10);
    return true;
  }
  if (currentType == Kind::TankMode_Armour) {
    if (!TankClothes().ShopActions().Buy(CharaterRegionToLoad, item)) return false;
    LogPurchaseBuy(
        FormatFixed("{0}-{1}", Clothes().IndexToData(item)->Name(), std::string(ToText(CharaterRegionToLoad))), 1);
    return true;
  }
  int platform = ParentOf(currentType);
  // The comma drops whatever Buy returns and makes the lambda answer true, whereas UpgradeForTank
  // passes on the answer of Upgrade.
  if (!WithGarageActions(currentType, item, platform, [](auto actions) { return actions.Buy(), true; })) return false;
  // New garage goods are equipped straight away, except a tank.
  if (currentType != Kind::TankMode_Tank) OnEquipButtonClick(false);
  LogPurchaseBuy(NameInReports(currentType, item, platform, false), 1);
  return true;
}

bool ShopManager::UpgradeEvent() {
  ShopDataPtr good = Selected();
  // Upgrades count from 0, so the highest one is the maximum less one. With a maximum of 5,
  // upgrade 3 may still rise to 4, but 4 is refused.
  if (!good || !good->IsItemBought() || good->GetItemUpgrade() + 1 >= good->GetItemMaximumUpgrade()) return false;
  return currentType < Kind::TankMode_Tank ? UpgradeForCastle(*good) : UpgradeForTank(good->GetItemIndex());
}

bool ShopManager::UpgradeForCastle(const ShopData& good) {
  using namespace ShopGoods;
  // The record isn't refreshed by the upgrade, so the new level is worked out here for the
  // previews below.
  int item = good.GetItemIndex(), next = good.GetItemUpgrade() + 1;
  switch (currentType) {
    case Kind::Weapons:
      Player().UpgradeWeapon(item, true);
      previewControl->PreviewWeaponUpgrade();
      break;
    case Kind::Shields: Shields().UpgradeShield(item); break;
    case Kind::Towers:
      Towers().UpgradeTower(item);
      previewControl->PreviewTower(item, next, false);
      break;
    case Kind::Skills: Skills().UpgradeSkill(item); break;
    case Kind::TowerSpecialSlot:
      SpecialWeapons().UpgradeSpecialWeapon(item);
      PreviewItem(currentType);
      break;
    case Kind::Spotlight:
      Spotlights().UpgradeItem(item);
      previewControl->PreviewSpotlight(item, next);
      break;
    case Kind::PassiveLight:
      PassiveLights().UpgradeItem(item);
      previewControl->PreviewPassiveLight(item, next);
      break;
    case Kind::Pets: Pets().UpgradeItem(item); break;
    // Kinds without a case can't be upgraded.
    default: return false;
  }
  return HasSelectedGrown();
}

bool ShopManager::UpgradeForTank(int item) {
  int platform = ParentOf(currentType);
  if (!ShopGoods::WithGarageActions(currentType, item, platform, [](auto actions) { return actions.Upgrade(); }))
    return false;
  // Built after the upgrade, so the name carries the new level.
  LogPurchaseBuy(ShopGoods::NameInReports(currentType, item, platform, true), 1);
  return true;
}
