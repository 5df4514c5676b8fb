// Which goods of the shop are still closed.
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/RedirectHelper.h"
#include "game/shop/RedirectToShop.h"
#include "game/shop/ShopModeSwitcher.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/Log.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

namespace Logic::Additional {

namespace {
// What is asked of the goods of every kind of the castle's.
struct CastleGoods {
  Ref<Asset> data;
  // Zero and one both mean open from the start, as CheckShopKind takes one off and passes over
  // what is not above zero.
  int openLevel = 0;  // counted from 1
  // Such goods still take a place in the list, so that the index of the others stays right;
  // CheckShopKind passes over them.
  bool isLeftOut = false;
  bool requireBundle = false;
};

// The result keeps the order and the length of the records, because CheckShopKind uses the
// position in it as the item's index. Leaving a record out here would shift the index of those
// that follow.
template <class Records, class Describe>
std::vector<CastleGoods> DescribeEach(const Records& records, Describe describe) {
  std::vector<CastleGoods> goods;
  for (const auto& record : records) goods.push_back(describe(record));
  return goods;
}

// A set sold as an in-app purchase or marked as special is sold for neither mode, whatever its
// mode flags say.
bool IsSoldFor(const ClothesSetData& set, AvailableModes mode) {
  return !set.isIAPPurchase && !set.isSpecialItem && HasFlag(set.availableInModes, mode);
}

// Brings the differently named fields of the castle's records into one shape. No value means that
// the kind is not the castle's, and CheckShopKind goes on to the tank's; an empty list means a
// castle kind without records, and the check ends there.
std::optional<std::vector<CastleGoods>> CastleGoodsOf(ShopPanelDataType kind) {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  auto plain = [](auto data) { return CastleGoods{data, data->itemOpenLevel, data->isIAPPurchase}; };
  auto bundled = [](auto data) {
    return CastleGoods{data, data->itemOpenLevel, data->isIAPPurchase, data->isLoadedInBundle};
  };
  auto light = [](auto data) { return CastleGoods{data, data->openLevel, false, data->isLoadedInBundle}; };
  auto shield = [](auto data) { return CastleGoods{data, data->opensAtLevel, data->isIAPPurchase}; };
  // The clothes sets serve both modes, so one that is not sold for the castle is left out here;
  // CheckTankArmour goes through the same sets for the tank.
  auto armour = [](auto data) {
    return CastleGoods{data, data->itemOpenLevel, !IsSoldFor(*data, AvailableModes::Tower)};
  };
  auto defence = [](auto data) { return CastleGoods{data, data->itemOpenLevel}; };
  auto pet = [](auto data) { return CastleGoods{data, data->opensAtLevel, false, true}; };
  auto tower = [](auto data) { return CastleGoods{data, data->itemOpenLevel, false, data->isLoadedInBundle}; };
  switch (kind) {
    case Weapons: return DescribeEach(WeaponDataLoader::instance->playerWeapons, bundled);
    case Shields: return DescribeEach(ShieldController::instance->shieldList, shield);
    case TowerSlot: return DescribeEach(PlayerTowerManager::instance->playerTowerWeapons, plain);
    case Skills: return DescribeEach(SkillsManager::instance->skillList, plain);
    case Armour: return DescribeEach(ClothesManager::instance->clothesSets, armour);
    case TowerSpecialSlot:
      return DescribeEach(PlayerTowerManager::instance->specialTowerWeapons->playerTowerSpecialWeapons, bundled);
    case GroundDefences: return DescribeEach(GroundDefenceManager::instance->defenceList, defence);
    case Spotlight: return DescribeEach(DarkModeManager::instance->spotlightData.spotlights, light);
    case PassiveLight: return DescribeEach(DarkModeManager::instance->passiveLightData.passiveLights, light);
    case Pets: return DescribeEach(PlayerPetsManager::instance->playerPets, pet);
    case Towers: return DescribeEach(PlayerTowerManager::instance->playersTowers, tower);
    default: return std::nullopt;
  }
}

// The argument counts from 1 and completion from 0: with 5, the item is closed until the level of
// index 4 is completed. Zero is open from the start, and a negative number is closed whatever has
// been completed.
bool IsTankItemClosed(int opensOnLevel) {
  return opensOnLevel < 0 || (opensOnLevel > 0 && !TankModeManager::LevelsModel()->IsLevelCompleted(opensOnLevel - 1));
}

RedirectToShop RedirectTo(ShopPanelDataType kind, Ref<Asset> data) {
  RedirectToShop redirect = RedirectToShop::Create(kind);
  RedirectHelper::SetItemFromData(redirect, data);
  return redirect;
}

// The redirect is captured by value, so a notice carries its own to the moment of the tap, which
// may come long after the check. The lambda is mutable because it sets the mode on that copy. The
// redirect is registered before the scene is loaded.
UnlockItem::Action OpenShopAt(RedirectToShop redirect, ShopMode mode) {
  return [redirect, mode]() mutable {
    redirect.SetShopMode(mode);
    redirect.Register(false);
    SoundsManager::ReleaseAllSounds();
    LoadingScreen::instance->LoadScene("ShopScene", true);
  };
}
}  // namespace

// What the player owns or can already get makes no notice. The record's uid, not its position,
// becomes the notice's index, since the garage is looked up by uid here and in
// TankShopUnlockItem::IsPurchased.
template <class Records, class Owns>
void ShopUnlockMessageManager::CheckTankKind(ShopPanelDataType kind, const Records& records, Owns owns) {
  for (const auto& record : records) {
    int opensOnLevel = record->ShopData().opensOnLevel;
    if (owns(record->Uid()) || !IsTankItemClosed(opensOnLevel)) continue;
    RedirectToShop redirect = RedirectToShop::Create(kind);
    RedirectHelper::SetTankModeItem(redirect, record->Uid());
    AddTankShopItem(record->Uid(), opensOnLevel - 1, kind, false, redirect, record->Name());
  }
}

// Castle kinds are finished in the first branch, so the tank's container is touched just for the
// other kinds. Nothing here looks for duplicates: a second call for the same kind without clearing
// the list adds its notices twice.
void ShopUnlockMessageManager::CheckShopKind(ShopPanelDataType kind) {
  if (auto goods = CastleGoodsOf(kind)) {
    for (int i = 0; i < std::ssize(*goods); i++) {
      const CastleGoods& item = (*goods)[i];
      // An item with open level 6 gets index 5 and is passed over once the statistics of day 5 are
      // above zero. Open levels 0 and 1 give -1 and 0 and make no notice.
      int open = item.openLevel - 1;
      if (item.isLeftOut || open <= 0 || Logic::Global::DataManager::instance->GetLevelStatistics(open) > 0) continue;
      AddShopItem(i, open, kind, item.requireBundle, RedirectTo(kind, item.data));
    }
    return;
  }
  using enum ShopPanelDataType;
  const TankModeTanksDataContainer& sold = *TankModeManager::instance->dataContainer;
  const auto& garage = TankModeManager::TankModel();
  switch (kind) {
    case TankMode_Weapons:
      return CheckTankKind(kind, sold.availableWeapons, [&](int uid) { return garage.Weapons()[uid]->IsBought(); });
    // Skills are counted rather than bought, so a skill with none left does not count as owned;
    // the same goes for the equipment below.
    case TankMode_Skills:
      return CheckTankKind(kind, sold.availableSkills, [&](int uid) { return garage.Skills()[uid]->Count() > 0; });
    case TankMode_Shields:
      return CheckTankKind(kind, sold.availableShields, [&](int uid) { return garage.Shields()[uid]->IsBought(); });
    case TankMode_Tank:
      return CheckTankKind(kind, sold.availableTanks, [&](int uid) { return garage.Tanks()[uid]->IsBought(); });
    case TankMode_Equipment:
      return CheckTankKind(kind, sold.availableSubWeapons,
                           [&](int uid) { return garage.SubWeapons()[uid]->AmountComponent().Amount() > 0; });
    case TankMode_Armour: return CheckTankArmour();
    default: Log::Error("No realization int unlock manager in " + ToText(kind));
  }
}

// Armour comes from the shared clothes sets, so its index is the position in that list and not a
// uid, and ownership is not asked.
void ShopUnlockMessageManager::CheckTankArmour() {
  constexpr auto kind = ShopPanelDataType::TankMode_Armour;
  const auto& sets = Logic::Global::ClothesManager::instance->clothesSets;
  for (int i = 0; i < std::ssize(sets); i++)
    if (IsSoldFor(*sets[i], AvailableModes::Tank) && IsTankItemClosed(sets[i]->itemOpenLevel))
      AddTankShopItem(i, sets[i]->itemOpenLevel - 1, kind, false, RedirectTo(kind, sets[i]), sets[i]->Name());
}

void ShopUnlockMessageManager::AddShopItem(int index, int openLevel, ShopPanelDataType dataType, bool requireBundle,
                                           RedirectToShop redirect) {
  auto notice = std::make_shared<ShopUnlockItem>();
  notice->GroupId = "ShopItem";
  notice->RequireBundle = requireBundle;
  notice->DataType = dataType;
  notice->ItemIndex = index;
  notice->OpenLevel = openLevel;
  notice->SetClickAction(OpenShopAt(redirect, ShopMode::Weapon));
  items.push_back(notice);
}

// The class of the notice marks the tank's goods: IsForThisScene goes by the type to pick the
// scene they are told in. The name goes into the text that is reported on a tap.
void ShopUnlockMessageManager::AddTankShopItem(int uid, int openLevel, ShopPanelDataType dataType, bool requireBundle,
                                               RedirectToShop redirect, const std::string& name) {
  auto notice = std::make_shared<TankShopUnlockItem>();
  notice->GroupId = "TankShopItem";
  notice->RequireBundle = requireBundle;
  notice->DataType = dataType;
  notice->ItemIndex = uid;
  notice->OpenLevel = openLevel;
  notice->ItemName = name;
  notice->SetClickAction(OpenShopAt(redirect, ShopMode::Tank));
  items.push_back(notice);
}

}  // namespace Logic::Additional
