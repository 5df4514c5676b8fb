/*
 * Answers which record belongs to a reward, whether two rewards are the same, and how one reads as
 * text. EachRecord is the single table that ties kinds to records, and Record, NeedsRecord and
 * Validate are all derived from it, so a new kind with a record has to be entered there first.
 * CompareTo and ToString build on those answers and treat only the special kinds themselves.
 */
#include "game/economy/rewards/GamePrizeRewardItem.h"

#include "game/economy/rewards/PrizeRecords.h"

namespace {

// Shows the visitor each record of an item, and whether it belongs to the item's kind.
template <class Item, class Visit>
void EachRecord(Item& item, Visit visit) {
  using enum ShopPanelDataType;
  // Item may be const or not, so one table serves both the readers and Validate, which writes. The
  // visitor sees every record, including null ones and those of other kinds.
  ShopPanelDataType kind = item.itemType;
  visit(item.weaponData, kind == Weapons);
  visit(item.projectileData, kind == Projectiles || kind == TankMode_Projectiles);
  visit(item.skillData, kind == Skills);
  visit(item.clothesSetData, kind == Armour || kind == TankMode_Armour);
  visit(item.towerData, kind == Towers);
  visit(item.towerWeaponData, kind == TowerSlot);
  visit(item.specialWeaponData, kind == TowerSpecialSlot);
  visit(item.shieldData, kind == Shields);
  visit(item.groundDefenceData, kind == GroundDefences);
  visit(item.spotlightData, kind == Spotlight);
  visit(item.passiveLightData, kind == PassiveLight);
  visit(item.playerPetData, kind == Pets);
  visit(item.tankModeTankData, kind == TankMode_Tank);
  visit(item.tankModeTankModuleData, kind == TankMode_Modules);
  visit(item.tankModeWeaponData, kind == TankMode_Weapons);
  visit(item.tankModeSkillData, kind == TankMode_Skills);
  visit(item.tankModeSubweaponData, kind == TankMode_Equipment);
  visit(item.tankModeShieldData, kind == TankMode_Shields);
}

}  // namespace

Ref<Asset> GamePrizeRewardItem::Record() const {
  Ref<Asset> own;
  EachRecord(*this, [&](const auto& record, bool belongs) {
    // No kind stands in more than one row of the table, so a found record is never overwritten by
    // another.
    if (belongs) own = record.Get();
  });
  return own;
}

bool GamePrizeRewardItem::NeedsRecord() const {
  bool needs = false;
  // Looks at the kind only, not at whether the record is set. A needed record that is missing
  // therefore shows as NeedsRecord() with a null Record().
  EachRecord(*this, [&](const auto&, bool belongs) { needs |= belongs; });
  return needs;
}

void GamePrizeRewardItem::Validate() {
  EachRecord(*this, [](auto& record, bool belongs) {
    // For a kind without a record, such as Gold, this clears them all. Region, decoration name and
    // theme stay as they are.
    if (!belongs) record = nullptr;
  });
}

Ref<Asset> GamePrizeRewardItem::GetScriptable() const {
  // Relies on the order of the enum: kinds from TankMode_Tank on count as the tank's.
  return itemType >= ShopPanelDataType::TankMode_Tank ? Record() : nullptr;
}

int GamePrizeRewardItem::CompareTo(const GamePrizeRewardItem& other) const {
  using enum ShopPanelDataType;
  // A different kind gives -1 and a difference within the kind gives 1; the sign says nothing
  // about rank.
  if (itemType != other.itemType) return -1;
  switch (itemType) {
    case Gold:
    case Jewel:
    // Amounts are left out of the comparison, so 50 gold and 100 gold are the same reward and can
    // be merged.
    case Ether: return 0;
    case Decorations: return decorationsName != other.decorationsName;
    case DecorationsBackground: return decorationTheme != other.decorationTheme;
    case Armour:
    case TankMode_Armour: return clothesRegion != other.clothesRegion || Record() != other.Record();
    // Upgrades are not compared. A kind that has no record and no case above, such as Tickets,
    // differs even from itself, so its entries are never merged.
    default: return !NeedsRecord() || Record() != other.Record();
  }
}

std::string GamePrizeRewardItem::ToString() const {
  using enum ShopPanelDataType;
  // Guards the cases below, which read through the record of their kind.
  if (NeedsRecord() && !Record()) return "NONE";
  switch (itemType) {
    case Weapons: return ToText(weaponData->playerWeaponType);
    case Projectiles:
    case TankMode_Projectiles: return ToText(projectileData->prefabType);
    case Shields: return ToText(shieldData->shieldType);
    case GroundDefences: return ToText(groundDefenceData->prefabType);
    case TowerSlot: return ToText(towerWeaponData->type);
    case Skills: return ToText(skillData->skillType);
    case TowerSpecialSlot: return ToText(specialWeaponData->type);
    case Spotlight: return ToText(spotlightData->spotlightType);
    case PassiveLight: return ToText(passiveLightData->lightType);
    case Pets: return ToText(playerPetData->PetType);
    case Decorations: return ToText(decorationsName);
    case DecorationsBackground: return ToText(decorationTheme);
    case Gold: return "GOLD";
    case Jewel: return "JEWEL";
    case Energy: return "ENERGY";
    case Ether: return "ETHER:";
    default: return NeedsRecord() ? Record()->Name() : "NONE";
  }
}
