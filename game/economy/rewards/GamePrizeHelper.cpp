/*
 * Tells what a reward costs and how its kind behaves, by a switch over the kind that reads the
 * matching record. The cost functions first make sure that the record is there and answer 0 if it
 * is not, so 0 can mean unknown as well as free. Garage goods share one path through ShopDataOf,
 * while the campaign's kinds each read their own fields. Handing the reward over is left to
 * GamePrizeReward.
 */
#include "game/economy/rewards/GamePrizeHelper.h"

#include "game/economy/rewards/GamePrizeReward.h"
#include "game/economy/rewards/PrizeRecords.h"

void GamePrizeHelper::ReceiveReward(const Item& rewardItem, bool equip, bool giveGoldIfBought, bool checkMaxValue,
                                    float multiplier) {
  GamePrizeReward::ReceiveReward(rewardItem, equip, giveGoldIfBought, checkMaxValue, multiplier);
}

bool GamePrizeHelper::IsConsumable(const Item& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Projectiles:
    case GroundDefences:
    case TowerSlot:
    case Skills:
    case Gold:
    case Jewel:
    case Energy:
    case Tickets:
    case Ether:
    case TankMode_Skills:
    case TankMode_Equipment:
    case TankMode_Projectiles: return true;
    // A kind that is not listed counts as not consumable, so a new consumable has to be added
    // above.
    default: return false;
  }
}

bool GamePrizeHelper::IsUpgradable(const Item& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons:
    case Shields:
    case Towers:
    case TowerSpecialSlot:
    case Spotlight:
    case PassiveLight:
    case Pets: return true;
    // Garage goods can be upgraded by default, with the skills as the exception here; the
    // campaign's kinds have to be listed above.
    default: return item.IsGarageGood() && item.itemType != TankMode_Skills;
  }
}

int GamePrizeHelper::GetPurchaseCost(const Item& item) {
  using enum ShopPanelDataType;
  // The cases below use the record without a check of their own, so this has to come first.
  if (!Prizes::HasRecord(item)) return 0;
  switch (item.itemType) {
    case Weapons: return item.weaponData->GetPurchaseCost();
    case Projectiles:
    // The price as the record states it, without regard to itemCount. Callers multiply:
    // ShopPriceOf takes it once for each whole ten projectiles, and turns 3 skills at 50 into 150.
    case TankMode_Projectiles: return item.projectileData->GetProjectileCost();
    case Shields: return item.shieldData->shieldCost;
    case GroundDefences: return item.groundDefenceData->GetDefenceCost();
    case Towers: return item.towerData->towerCost;
    case TowerSlot: return item.towerWeaponData->costForShop;
    case Armour:
      // The region decides between the price of the whole set and that of a single part.
      return item.clothesRegion == CharacterBodyRegion::FullSet
                 ? item.clothesSetData->GetTotalCost()
                 : item.clothesSetData->GetCostClothPart(item.clothesRegion);
    case Skills: return item.skillData->skillCost;
    case TowerSpecialSlot: return item.specialWeaponData->buyCost;
    case Spotlight: return item.spotlightData->spotlightBuyCost;
    case PassiveLight: return item.passiveLightData->lightBuyCost;
    case Pets: return item.playerPetData->purchaseCost;
    default: return item.IsGarageGood() ? Prizes::ShopDataOf(item).purchaseCost : 0;
  }
}

int GamePrizeHelper::GetFullUpgradeCost(const Item& item) {
  using enum ShopPanelDataType;
  int upgrade = item.itemUpgrade;
  // Garage goods have to pass the check of the upgrade too, although their cost below does not
  // depend on it.
  if (!Prizes::HasRecord(item) || !Prizes::HasUpgrade(item, upgrade)) return 0;
  if (item.IsGarageGood()) {
    const std::vector<int>& costs = Prizes::ShopDataOf(item).upgradesCost;
    // The number of steps is the size of the table, so the whole table is asked for whatever
    // itemUpgrade says. The kinds below go by the target upgrade.
    return CostToUpgrade(costs, static_cast<int>(costs.size()));
  }
  switch (item.itemType) {
    case Weapons: return item.weaponData->GetCostToTargetUpgrade(upgrade);
    case Towers: return item.towerData->GetCostToTargetUpgrade(upgrade);
    case TowerSpecialSlot: return item.specialWeaponData->GetCostToTargetUpgrade(upgrade);
    case Spotlight: return item.spotlightData->GetCostToTargetUpgrade(upgrade);
    case PassiveLight: return item.passiveLightData->GetCostToTargetUpgrade(upgrade);
    case Pets: return item.playerPetData->GetCostToTargetUpgrade(upgrade);
    default: return 0;
  }
}

int GamePrizeHelper::GetTargetUpgradeCost(const Item& item) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return 0;
  // Upgrades count from 1 and the tables from 0, so upgrade 3 reads entry 2. The result is that
  // one entry and not a sum of the steps before it. The table's type is left open because some
  // hold plain costs and others records with a cost field.
  auto step = [&](const auto& table) { return Prizes::EntryFor(item, table, item.itemUpgrade - 1); };
  switch (item.itemType) {
    case Weapons: return step(item.weaponData->weaponUpgradeCost);
    case Towers: return step(item.towerData->towerUpgradeCost);
    case TowerSpecialSlot: return step(item.specialWeaponData->upgradeCosts);
    case Spotlight: return step(item.spotlightData->spotlights).cost;
    case PassiveLight: return step(item.passiveLightData->passiveLights).cost;
    case Pets: return step(item.playerPetData->upgradeCosts);
    // Kinds without upgrades, such as gold, end here with 0.
    default: return item.IsGarageGood() ? step(Prizes::ShopDataOf(item).upgradesCost) : 0;
  }
}
