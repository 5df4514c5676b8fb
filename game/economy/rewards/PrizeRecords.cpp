/*
 * Reads what a reward's record says about its shop data and its upgrades, and checks that the
 * record is there at all. The two checks log a failure and return false rather than throw, so the
 * caller decides how to go on.
 */
#include "game/economy/rewards/PrizeRecords.h"

#include "runtime/Log.h"
#include "runtime/text/Format.h"

namespace Prizes {
namespace {

// None for a kind that has no use for an upgrade.
std::optional<size_t> UpgradeCountOf(const GamePrizeRewardItem& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons: return item.weaponData->GetMaxUpgradeLevel();
    case Shields: return item.shieldData->upgradeData.size();
    case Towers: return item.towerData->GetTowerMaxUpgradeLevel();
    case TowerSpecialSlot: return item.specialWeaponData->GetMaxUpgradeLevel();
    case Spotlight: return item.spotlightData->spotlights.size();
    case PassiveLight: return item.passiveLightData->passiveLights.size();
    case Pets: return item.playerPetData->upgradeCosts.size();
    // A module's upgrade counts from 1, and a platform's is that of its modules.
    case TankMode_Modules: return ShopDataOf(item).MaxUpgrade() + 1;
    case TankMode_Weapons:
    case TankMode_Shields: return ShopDataOf(item).MaxUpgrade();
    default: return {};
  }
}

}  // namespace

const TankModeModuleShopData& ShopDataOf(const GamePrizeRewardItem& garageGood) {
  // A cast to a reference throws std::bad_cast when the type doesn't fit, so call this for garage
  // goods only.
  return dynamic_cast<const ITankModeShopDataProvider&>(*garageGood.GetScriptable()).ShopData();
}

bool HasRecord(const GamePrizeRewardItem& item) {
  // Kinds that need no record pass without one.
  if (!item.NeedsRecord() || item.Record()) return true;
  Log::Error("A reward of the kind " + std::string(ToText(item.itemType)) + " has no record");
  return false;
}

bool HasUpgrade(const GamePrizeRewardItem& item, int upgrade) {
  std::optional<size_t> count = UpgradeCountOf(item);
  // Upgrade 0 passes even where the count is 0. With a count of 3, upgrades 1 and 2 pass and 3
  // fails. The sign test is needed because std::cmp_less compares true values and would let -1
  // through.
  if (!count || upgrade == 0 || (upgrade > 0 && std::cmp_less(upgrade, *count))) return true;
  ReportMissingUpgrade(item, upgrade);
  return false;
}

void ReportMissingUpgrade(const GamePrizeRewardItem& item, int upgrade) {
  Log::Error(FormatFixed("The reward {0} has no upgrade {1}", item.ToString(), upgrade));
}

}  // namespace Prizes
