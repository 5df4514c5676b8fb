/*
 * Turns a good into the one figure its cell shows, with the figure after another upgrade where
 * there is one to look up. CellStat::Of answers projectiles and clothes on the spot, sends kinds
 * below TankMode_Tank to OfCastleGood and the rest to OfGarageGood. Both build their answer with
 * Attack and Defence, choose between two with Larger and ask for the upgrade counter with Counted.
 * A kind without a case of its own gets an empty stat, whose state is None.
 */
#include "game/shop/list/CellStat.h"

#include "game/shop/ShopGoods.h"
#include "game/shop/list/ItemData.h"

namespace ShopGoods {
namespace {
using Shop::CellStat;

CellStat Attack(float now, float next = 0) { return {BarStates::Attack, now, next}; }
CellStat Defence(float now, float next = 0) { return {BarStates::Defence, now, next}; }
// Only the current figures are compared, and the winner brings its own next figure along. A tie
// goes to defence: 30 against 30 shows defence.
CellStat Larger(CellStat attack, CellStat defence) { return attack.current > defence.current ? attack : defence; }

CellStat Counted(CellStat stat, bool hasCounter) {
  stat.hasCounter = hasCounter;
  return stat;
}

// Where an in-app purchase is needed, that purchase alone decides and CanPurchase isn't asked.
bool IsLocked(const ShopData& good) { return good.GetIAPBuyNeeded() ? !good.GetIAPUnblocked() : !good.CanPurchase(); }

// Shields and skills choose their figure themselves.
CellStat ChosenBy(const auto& inventory, const ShopData& good) {
  CellStat stat{.hasCounter = !IsLocked(good)};
  // Takes the state from the second call, so that stat keeps the state that belongs to its current
  // figure.
  BarStates nextState{};
  inventory.GetShopBarData(good.GetItemIndex(), good.GetItemUpgrade(), stat.state, stat.current, false);
  inventory.GetShopBarData(good.GetItemIndex(), good.GetItemUpgrade(), nextState, stat.next, true);
  return stat;
}

CellStat OfCastleGood(const Shop::ItemData& item) {
  const ShopData& good = *item.ShopItemData;
  int index = good.GetItemIndex();
  // Weapons and special slots stay without a figure until the good can be bought or is owned.
  bool isKnown = good.CanPurchase() || good.IsItemBought();
  switch (item.DataType) {
    case Kind::Weapons:
      if (!isKnown) return {};
      return Counted(
          Defence(Weapons().GetDefenceValueForShop(index, false), Weapons().GetDefenceValueForShop(index, true)), true);
    case Kind::Shields: return ChosenBy(Shields(), good);
    case Kind::GroundDefences:
      return Larger(Attack(Defences().GetDefenceDamageValue(index)), Defence(Defences().GetDefenceDefenceValue(index)));
    case Kind::Towers:
      return Counted(
          Defence(Towers().GetDefenceValueForShop(index, false), Towers().GetDefenceValueForShop(index, true)), true);
    case Kind::TowerSlot: return Attack(Towers().GetWeaponDamageValue(index));
    case Kind::Skills: return ChosenBy(Skills(), good);
    case Kind::TowerSpecialSlot: {
      if (!isKnown) return {};
      const auto& weapons = SpecialWeapons();
      return Counted(
          Larger(Attack(weapons.GetCurrentWeaponAttackValue(index), weapons.GetNextWeaponAttackValue(index)),
                 Defence(weapons.GetCurrentWeaponDefenceValue(index), weapons.GetNextWeaponDefenceValue(index))),
          true);
    }
    case Kind::Spotlight:
    // Lights have no figure, so the state stays None and only the counter can be on.
    case Kind::PassiveLight: return Counted({}, good.CanPurchase());
    case Kind::Pets:
      return Counted(Larger(Attack(Pets().GetShopAttackValue(index, false), Pets().GetShopAttackValue(index, true)),
                            Defence(Pets().GetShopDefenceValue(index, false), Pets().GetShopDefenceValue(index, true))),
                     good.CanPurchase());
    default: return {};
  }
}

CellStat OfGarageGood(Kind kind, const ShopData& good) {
  int uid = good.GetItemIndex();
  // A platform's record doesn't tell it.
  int upgrade = kind == Kind::TankMode_Tank ? Garage().Tanks()[uid]->Upgrade() : good.GetItemUpgrade();
  // Reads the entry of this upgrade and the one after it. Values 10, 15, 20 at upgrade 1 give 15
  // and 20; at upgrade 2 the next entry is past the end and becomes 0, which means nothing to
  // show.
  auto from = [=](auto stat, const std::vector<int>& values) {
    return stat(EntryOr(values, upgrade, 0), EntryOr(values, upgrade + 1, 0));
  };
  auto defence = [&](auto data) { return from(Defence, data->ShopData().shopDefenceValues); };
  auto attack = [&](auto data) { return from(Attack, data->ShopData().shopAttackValues); };
  auto counted = [&](CellStat stat) { return Counted(stat, good.CanPurchase()); };
  switch (kind) {
    case Kind::TankMode_Tank: return defence(TankMode::TanksDataContainer()[uid]);
    case Kind::TankMode_Modules:
      // A module is found through its tank, so ParentIndex must be the key of a tank in the
      // container.
      return counted(defence(TankMode::TanksDataContainer()[good.ParentIndex()]->GetModuleDataByUID(uid)));
    case Kind::TankMode_Weapons: return counted(defence(TankMode::WeaponsDataContainer()[uid]));
    case Kind::TankMode_Skills:
      return counted(
          Larger(attack(TankMode::SkillsDataContainer()[uid]), defence(TankMode::SkillsDataContainer()[uid])));
    case Kind::TankMode_Shields: return counted(defence(TankMode::ShieldsDataContainer()[uid]));
    case Kind::TankMode_Equipment: return attack(TankMode::SubWeaponsDataContainer()[uid]);
    default: return {};
  }
}
}  // namespace
}  // namespace ShopGoods

Shop::CellStat Shop::CellStat::Of(const ItemData& item) {
  using namespace ShopGoods;
  int index = item.ShopItemData->GetItemIndex();
  if (IsProjectiles(item.DataType)) return Attack(Projectiles().GetDamageByIndex(index));
  if (IsClothes(item.DataType)) return Defence(Clothes().GetDefenceValueForShop(item.BodyRegion, index, false));
  // Leans on the order of the enum: a castle kind numbered after TankMode_Tank would go to
  // OfGarageGood and come back empty.
  return item.DataType < Kind::TankMode_Tank ? OfCastleGood(item) : OfGarageGood(item.DataType, *item.ShopItemData);
}
