/*
 * Answers from the player's stocks and progress whether a reward is owned, owned at a certain
 * upgrade, outdone by a later good, able to find a slot, or open to the player yet. Each public
 * check passes HasRecord first, because the switches behind it dereference the record of the
 * reward's kind without testing it again. The kind then picks who is asked: the managers for
 * castle goods, the garage and the data containers for tank goods. No state is kept here, so the
 * checks may run in any order once the managers exist.
 */
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"

namespace {

// A null good means that the garage holds nothing under that uid and counts as not owned. A bought
// good at upgrade 2 passes for 0, 1 and 2 and fails for 3.
bool OwnsInGarage(const Owned<GarageItem>& good, int upgrade) {
  return good && good->IsBought() && good->Upgrade() >= upgrade;
}

// A platform's prize tells the level of its modules, from 1 on: it has no upgrades itself.
bool OwnsPlatform(const TankModeTankData& data, int level) {
  auto platform = Prizes::Garage().Tanks()[data.Uid()];
  // The garage test must stay in front, as it also stops a null platform before its modules are
  // read. Modules count their own upgrades from 0, so level 3 asks each of them for an Upgrade()
  // of at least 2.
  return OwnsInGarage(platform, 0) &&
         std::ranges::all_of(platform->Modules().GetAll(), [=](auto& part) { return part->Upgrade() + 1 >= level; });
}

// Needs an item that passed HasRecord. The upgrade is a parameter so that both ownership checks
// can share the switch: one passes 0, the other the item's own upgrade. Kinds without a case, such
// as gold or skills, are not tracked as owned and give false.
bool OwnsAtLeast(const GamePrizeRewardItem& item, int upgrade) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons: return Progress().GetWeaponIsBoughtAndUpgraded(item.weaponData, upgrade) == 1;
    case Towers: return TowerStock().GetTowerIsBoughtAndUpgraded(item.towerData, upgrade) == 1;
    case Shields: return ShieldStock().IsShieldBought(item.shieldData->shieldType) == 1;
    case TowerSpecialSlot: return SpecialStock().GetWeaponIsBoughtAndUpgraded(item.specialWeaponData->type, upgrade);
    case Spotlight: return SpotlightStock().GetItemIsBoughtAndUpgraded(item.spotlightData->spotlightType, upgrade) == 1;
    case PassiveLight:
      return PassiveLightStock().GetItemIsBoughtAndUpgraded(item.passiveLightData->lightType, upgrade) == 1;
    case Pets: return PetStock().GetItemIsBoughtAndUpgraded(item.playerPetData->PetType, upgrade) == 1;
    case Armour:
    case TankMode_Armour:
      // A full set and a single region are asked through different calls, and neither looks at the
      // upgrade.
      return item.clothesRegion == CharacterBodyRegion::FullSet
                 ? Wardrobe().GetAnyFromSetIsBought(item.clothesSetData) == 1
                 : Wardrobe().GetClothesProgress(item.clothesSetData, item.clothesRegion) == 1;
    case TankMode_Tank: return OwnsPlatform(*item.tankModeTankData, upgrade);
    case TankMode_Weapons: return OwnsInGarage(Garage().Weapons()[item.tankModeWeaponData->uid], upgrade);
    case TankMode_Shields: return OwnsInGarage(Garage().Shields()[item.tankModeShieldData->uid], upgrade);
    case TankMode_Modules:
      // A module is found only through its tank, so every tank in the garage is searched. A tank
      // without that uid yields null, which OwnsInGarage turns into false, and the search goes on.
      for (const auto& tank : Garage().Tanks().GetAll())
        if (OwnsInGarage(tank->Modules()[item.tankModeTankModuleData->uid], upgrade)) return true;
      return false;
    default: return false;
  }
}

// Takes the order of the stock's list as the ranking and looks for a 1 behind the record's own
// place. With owned {1, 1, 0, 1}, place 1 gives true because of the last entry, while place 3
// gives false. A record that the stock doesn't list gives false too.
template <class Stock, class Record>
bool OwnsLaterOne(const Stock& stock, Ref<Record> record, const std::vector<int>& owned) {
  int place = 0;
  // The tower stock has its own name for the lookup. The branch must be constexpr, so that the
  // call which a stock lacks is not compiled for it.
  if constexpr (std::is_same_v<Record, TowerData>) {
    if (!stock.TryTowerDataToIndex(record, place)) return false;
  } else if (!stock.TryDataToIndex(record, place)) {
    return false;
  }
  // The size test guards the iterator arithmetic. For the last place, begin() + place + 1 is just
  // end() and the search is empty; a larger place would step past it.
  return place < std::ssize(owned) && std::find(owned.begin() + place + 1, owned.end(), 1) != owned.end();
}

// The garage counterpart of OwnsLaterOne. Later means further on in the container, not a higher
// uid: with records 4, 9, 7 and uid 9, only 7 is looked up among the goods. An unknown uid never
// sets the flag and gives false.
template <class Records, class Goods>
bool OwnsLaterInGarage(const Records& records, int uid, const Goods& goods) {
  bool isLater = false;
  for (const auto& record : records.GetAll()) {
    // The test comes before the flag is set, so the good itself doesn't count as better than
    // itself.
    if (isLater && OwnsInGarage(goods[record->Uid()], 0)) return true;
    isLater |= record->Uid() == uid;
  }
  return false;
}

template <class List, class Value>
bool Holds(const List& list, Value value) {
  return std::ranges::find(list, value) != list.end();
}

// A level without an entry in the statistics falls back to 0 and so counts as not won.
bool IsCampaignLevelWon(int index) { return EntryOr(Prizes::Progress().GetAllLevelStatistics(), index, 0) > 0; }

bool IsTankLevelReached(int level) { return Prizes::TankMode::LevelsModel()->LastOpenedLevel() >= level; }

}  // namespace

bool GamePrizeHelper::CheckItemIsBought(const Item& item) { return Prizes::HasRecord(item) && OwnsAtLeast(item, 0); }

bool GamePrizeHelper::CheckItemIsBoughtAndUpgraded(const Item& item) {
  return Prizes::HasRecord(item) && OwnsAtLeast(item, item.itemUpgrade);
}

// Neither the item's upgrade nor whether the item itself is owned matters here. Kinds without a
// case, tank modules among them, have no ranking and give false.
bool GamePrizeHelper::CheckIfBetterBought(const Item& item) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  if (!HasRecord(item)) return false;
  switch (item.itemType) {
    case Weapons: return OwnsLaterOne(WeaponList(), item.weaponData, Progress().GetAllWeaponIsBought());
    case Shields: return OwnsLaterOne(ShieldStock(), item.shieldData, ShieldStock().GetAllShieldProgress());
    case Towers: return OwnsLaterOne(TowerStock(), item.towerData, TowerStock().GetAllTowersIsBought());
    case Armour:
    case TankMode_Armour:
      // Progress is listed for one region at a time, so a full set has no single list to search
      // and is answered with false.
      return item.clothesRegion != CharacterBodyRegion::FullSet &&
             OwnsLaterOne(Wardrobe(), item.clothesSetData,
                          Wardrobe().GetAllClothesProgressForRegion(item.clothesRegion));
    case TowerSpecialSlot:
      return OwnsLaterOne(SpecialStock(), item.specialWeaponData, SpecialStock().GetAllWeaponIsBought());
    case Spotlight: return OwnsLaterOne(SpotlightStock(), item.spotlightData, SpotlightStock().GetAllBoughtData());
    case PassiveLight:
      return OwnsLaterOne(PassiveLightStock(), item.passiveLightData, PassiveLightStock().GetAllBoughtData());
    case Pets: return OwnsLaterOne(PetStock(), item.playerPetData, PetStock().GetAllBoughtData());
    case TankMode_Tank:
      return OwnsLaterInGarage(TankMode::TanksDataContainer(), item.tankModeTankData->Uid(), Garage().Tanks());
    case TankMode_Weapons:
      return OwnsLaterInGarage(TankMode::WeaponsDataContainer(), item.tankModeWeaponData->uid, Garage().Weapons());
    case TankMode_Shields:
      return OwnsLaterInGarage(TankMode::ShieldsDataContainer(), item.tankModeShieldData->uid, Garage().Shields());
    default: return false;
  }
}

bool GamePrizeHelper::CheckIfHaveSlots(const Item& item) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  using std::ranges::any_of;
  if (!HasRecord(item)) return false;
  switch (item.itemType) {
    case Projectiles: {
      std::vector<int> slots = ProjectileStock().GetAllSlotsForWeapon(Progress().GetSelectedCatapult());
      // A slot holding 0 is free, and a slot that already carries this very projectile will do as
      // well.
      return Holds(slots, 0) || Holds(slots, static_cast<int>(item.projectileData->prefabType));
    }
    case GroundDefences: return Holds(DefenceStock().GetAllSelctedDefences(), NoItem);
    case TowerSlot: return Holds(TowerStock().GetAllSlotData(), NoItem);
    case Skills: return Holds(SkillStock().GetAllSkillSlot(), NoItem);
    case TowerSpecialSlot: return Holds(TowerStock().GetAllSpecialSlotData(TowerStock().GetSelectedTower()), NoItem);
    case TankMode_Skills: return Garage().SkillSlotWith(NoItem);
    case TankMode_Equipment:
      // Both 0 and negative uids mark an empty slot.
      return any_of(Garage().SelectedSubWeaponsForCurrentTank(), [](int uid) { return uid < 1; });
    case TankMode_Projectiles:
      return any_of(Garage().CurrentWeapon()->EquippedProjectiles(), [](auto& slot) { return !slot.Projectile(); });
    // The remaining kinds need no slot, so there is always room for them.
    default: return true;
  }
}

// Castle goods are mostly gated by a won campaign level, tank goods by the last opened tank level.
// Projectiles depend on the selected weapon instead, and gold and jewels are open at once.
bool GamePrizeHelper::IsAvailable(const Item& item) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  if (!HasRecord(item)) return false;
  switch (item.itemType) {
    case Projectiles:
      return Holds(WeaponList().GetProjectilesForWeapon(Progress().GetSelectedCatapult()),
                   item.projectileData->prefabType);
    case GroundDefences: return IsCampaignLevelWon(item.groundDefenceData->itemOpenLevel);
    case TowerSlot:
      // Both conditions must hold: the selected tower can carry the weapon and its level is won.
      return Holds(TowerStock().GetAllPossibleWeapons(TowerStock().GetSelectedTower()), item.towerWeaponData->type) &&
             IsCampaignLevelWon(item.towerWeaponData->itemOpenLevel);
    case Armour:
      // Here 0 means open from the start. Without this test it would ask for a win on the level
      // with index 0, as it does for the other campaign goods.
      return item.clothesSetData->itemOpenLevel == 0 || IsCampaignLevelWon(item.clothesSetData->itemOpenLevel);
    case Skills: return IsCampaignLevelWon(item.skillData->itemOpenLevel);
    case Gold:
    case Jewel: return true;
    case TankMode_Projectiles: {
      Ref<TankModeWeaponData> weapon = TankMode::WeaponsDataContainer()[Garage().SelectedWeaponUid()];
      ProjectileType type = item.projectileData->prefabType;
      // The weapon is null when no record fits the selected uid. Its default projectile is
      // accepted even if the available types don't list it.
      return weapon && (type == weapon->defaultProjectile || Holds(weapon->GetAvailableTypes(), type));
    }
    case TankMode_Armour: return IsTankLevelReached(item.clothesSetData->itemOpenLevel);
    // IsGarageGood must be asked first, because ShopDataOf throws for a record without shop data.
    // Castle kinds without a case end here with false.
    default: return item.IsGarageGood() && IsTankLevelReached(ShopDataOf(item).opensOnLevel);
  }
}
