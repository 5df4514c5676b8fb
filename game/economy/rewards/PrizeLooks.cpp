/*
 * Finds the pictures, text keys and shop bar of a reward by switching on its kind. The public
 * methods make sure of the record before they read through it, directly or through the method they
 * pass the item to, and answer with null, an empty text or 0 if it is missing. Values that vary
 * with the upgrade are fetched through Prizes::EntryFor or after a check of the upgrade. The
 * tank's goods share one path through their shop data, while the other kinds have cases of their
 * own. Kinds that a switch of pictures or texts doesn't know end in NoPicture or NoText, which log
 * an error.
 */
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/Log.h"
#include "runtime/graphics/Sprite.h"

namespace {

// Ends the switches for texts, so an unknown kind shows up in the log while the caller still gets
// a usable empty string.
std::string NoText(const GamePrizeRewardItem& item) {
  Log::Error(item.itemType == ShopPanelDataType::None ? "None format" : "Unknown format");
  return "";
}

// Also names the kind in the log, which NoText doesn't.
Ref<Sprite> NoPicture(const GamePrizeRewardItem& item) {
  Log::Error((item.itemType == ShopPanelDataType::None ? "None format - " : "Unknown format - ") +
             std::string(ToText(item.itemType)));
  return nullptr;
}

// Sets the bar and passes the value through, so that each case of GetSliderValues stays a single
// return.
float ShowBar(BarStates& state, BarStates bar, float value) {
  state = bar;
  return value;
}

// There is room for one bar, so the larger value wins and a tie goes to attack: 10 and 25 show
// defence 25, 10 and 10 show attack 10.
float ShowLargerBar(BarStates& state, float attack, float defence) {
  return attack < defence ? ShowBar(state, BarStates::Defence, defence) : ShowBar(state, BarStates::Attack, attack);
}

}  // namespace

Ref<Sprite> GamePrizeHelper::GetItemImage(const Item& item) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return nullptr;
  // May be null. Decorations then have no picture, and that isn't logged as an error.
  Ref<DecorationModule> decorations = PlayerCustomization::GetDecorationModule();
  switch (item.itemType) {
    case Projectiles:
    case TankMode_Projectiles: return item.projectileData->GetProjectileSprite();
    case Shields: return item.shieldData->shieldBigSprite();
    case GroundDefences: return item.groundDefenceData->GetDefenceSprite();
    case TowerSlot: return item.towerWeaponData->spriteForShop();
    case Armour:
    case TankMode_Armour: return item.clothesSetData->GetSpriteForIconPart(item.clothesRegion);
    case Skills: return item.skillData->skillIcon();
    case Gold: return CurrencyDataLoader::GetCurrencyIcon(Model::CurrencyType::Gold);
    case Jewel: return CurrencyDataLoader::GetCurrencyIcon(Model::CurrencyType::Jewel);
    case Decorations: return decorations ? decorations->GetItemSprite(item.decorationsName) : nullptr;
    case DecorationsBackground: return decorations ? decorations->GetThemeSprite(item.decorationTheme) : nullptr;
    // A garage good is shown as it looks at upgrade 0. Kinds drawn by upgrade, such as Weapons and
    // Pets, have no case here and are logged; GetCardImage picks the right overload for them.
    default: return item.IsGarageGood() ? GetItemImage(item, 0) : NoPicture(item);
  }
}

Ref<Sprite> GamePrizeHelper::GetItemImage(const Item& item, int upgrade) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return nullptr;
  // Garage goods are settled before the general upgrade check, because here the list of icon names
  // decides whether a picture exists.
  if (item.IsGarageGood()) {
    const TankModeModuleShopData& shop = Prizes::ShopDataOf(item);
    // ShopIcon is indexed only after the same upgrade gave a name that isn't empty, so the two
    // lists have to run in parallel.
    return Prizes::EntryFor(item, shop.shopIconNames, upgrade).empty() ? nullptr : shop.ShopIcon()[upgrade];
  }
  // Has to precede the switch, whose cases use the upgrade to pick a picture.
  if (!Prizes::HasUpgrade(item, upgrade)) return nullptr;
  switch (item.itemType) {
    case Weapons: return item.weaponData->GetSprite(upgrade);
    case Towers: return item.towerData->GetSpriteForShop(upgrade);
    case TowerSpecialSlot: return item.specialWeaponData->GetWeaponSprite(upgrade);
    case Spotlight: return Prizes::SpotlightStock().GetItemIcon(item.spotlightData, upgrade);
    case PassiveLight: return Prizes::PassiveLightStock().GetItemIcon(item.passiveLightData, upgrade);
    // The pet stock wants an index, not the record, so the record is translated first.
    case Pets: return Prizes::PetStock().GetItemIcon(Prizes::PetStock().DataToIndex(item.playerPetData), upgrade);
    // Gold has no picture by upgrade. It is listed to give null without an error in the log.
    case Gold: return nullptr;
    default: return NoPicture(item);
  }
}

Ref<Sprite> GamePrizeHelper::GetCardImage(const Item& item) {
  using enum ShopPanelDataType;
  // These are the kinds that the overload with an upgrade draws; a kind added there has to be
  // added here as well. Gold falls to the default and gets its currency icon.
  switch (item.itemType) {
    case Weapons:
    case Towers:
    case TowerSpecialSlot:
    case Spotlight:
    case PassiveLight:
    case Pets: return GetItemImage(item, item.itemUpgrade);
    // The ticket's picture belongs to the endless mode's module, so there is none while that has
    // no instance.
    case Tickets: return EndlessAccessModule::instance ? EndlessAccessModule::instance->GetPrizeIcon() : nullptr;
    default: return GetItemImage(item);
  }
}

std::string GamePrizeHelper::GetItemTitle(const Item& item) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return "";
  Ref<DecorationModule> decorations = PlayerCustomization::GetDecorationModule();
  // Generic, because the tables passed in may differ in type. EntryFor is given the item along
  // with the table and the upgrade.
  auto atUpgrade = [&](const auto& keys) { return Prizes::EntryFor(item, keys, item.itemUpgrade); };
  switch (item.itemType) {
    case Weapons: return item.weaponData->itemNameKey;
    case Shields: return item.shieldData->itemNameKey;
    case GroundDefences: return item.groundDefenceData->itemNameKey;
    case TowerSlot: return item.towerWeaponData->itemNameKey;
    case Skills: return item.skillData->itemNameKey;
    case TowerSpecialSlot: return item.specialWeaponData->itemNameKey;
    case Projectiles:
    case TankMode_Projectiles: return item.projectileData->GetProjectileNameKey();
    case Towers: return atUpgrade(item.towerData->itemNameKey);
    case Armour:
    case TankMode_Armour: return item.clothesSetData->GetItemKeyForClothPart(item.clothesRegion);
    case Spotlight: return item.spotlightData->nameKey;
    case PassiveLight: return item.passiveLightData->nameKey;
    case Pets: return item.playerPetData->nameKey;
    case Gold: return "Gold";
    case Jewel: return "JewelName";
    case Ether: return "EtherName";
    case Tickets: return "EndlessBuyTitle";
    case Decorations: return decorations ? decorations->GetItemName(item.decorationsName) : "";
    case DecorationsBackground: return decorations ? decorations->GetThemeName(item.decorationTheme) : "";
    // A tank keeps its first name whatever the upgrade: with itemUpgrade 3 it still reads entry 0.
    // The other garage goods are named by their upgrade.
    case TankMode_Tank: return Prizes::EntryFor(item, Prizes::ShopDataOf(item).shopNameKeys, 0);
    default:
      if (!item.IsGarageGood()) return NoText(item);
      return atUpgrade(Prizes::ShopDataOf(item).shopNameKeys);
  }
}

std::string GamePrizeHelper::GetItemDescription(const Item& item) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return "";
  auto atUpgrade = [&](const auto& table) { return Prizes::EntryFor(item, table, item.itemUpgrade); };
  switch (item.itemType) {
    case Weapons: return atUpgrade(item.weaponData->shopDescriptionKeys);
    case Towers: return atUpgrade(item.towerData->shopDescriptionKeys);
    case Projectiles:
    case TankMode_Projectiles: return item.projectileData->GetProjectileDescription();
    case Shields: return item.shieldData->shieldDescriptionKey;
    case GroundDefences: return item.groundDefenceData->GetItemDescription();
    case TowerSlot: return item.towerWeaponData->weaponDescriptionKey;
    case Armour:
    case TankMode_Armour: return item.clothesSetData->GetDescriptionClothPart(item.clothesRegion);
    case Skills: return item.skillData->descriptionKeys;
    case TowerSpecialSlot: return atUpgrade(item.specialWeaponData->weaponDescriptionKey);
    // For lights the table holds whole entries, not keys, so the key is taken from the entry
    // found.
    case Spotlight: return atUpgrade(item.spotlightData->spotlights).descriptionKey;
    case PassiveLight: return atUpgrade(item.passiveLightData->passiveLights).descriptionKey;
    case Gold: return "Gold";
    case Pets: return atUpgrade(item.playerPetData->descriptionKeys);
    // As with its title, a tank's description is that of entry 0.
    case TankMode_Tank: return Prizes::EntryFor(item, Prizes::ShopDataOf(item).shopDescriptionKeys, 0);
    default:
      if (!item.IsGarageGood()) return NoText(item);
      return atUpgrade(Prizes::ShopDataOf(item).shopDescriptionKeys);
  }
}

float GamePrizeHelper::GetSliderValues(const Item& item, BarStates& state) {
  using enum ShopPanelDataType;
  constexpr BarStates attack = BarStates::Attack, defence = BarStates::Defence;
  // Set before any return, so a missing record, a missing upgrade or a kind without a bar leaves
  // None together with 0, never the caller's old state.
  state = BarStates::None;
  // The upgrade is checked for all kinds alike, since several cases below look up values by it.
  if (!Prizes::HasRecord(item) || !Prizes::HasUpgrade(item, item.itemUpgrade)) return 0;
  auto atUpgrade = [&](const auto& table) { return Prizes::EntryFor(item, table, item.itemUpgrade); };
  switch (item.itemType) {
    case Weapons: return ShowBar(state, defence, atUpgrade(item.weaponData->defenceValueForShop));
    case Projectiles: return ShowBar(state, attack, item.projectileData->GetPrefabInshopDamage());
    case Shields: return ShowBar(state, defence, item.shieldData->GetDefenceValue(item.itemUpgrade));
    // Can both hurt and protect, so the stronger side is shown, as for special weapons and pets.
    case GroundDefences:
      return ShowLargerBar(state, item.groundDefenceData->GetDefenceInshopDamage(),
                           item.groundDefenceData->GetDefenceInshopDefence());
    case Towers: return ShowBar(state, defence, atUpgrade(item.towerData->percentForBar));
    case TowerSlot: return ShowBar(state, attack, item.towerWeaponData->weaponDamageValue);
    case Armour: return ShowBar(state, defence, item.clothesSetData->GetShopDefenceValue(item.clothesRegion));
    case TowerSpecialSlot:
      return ShowLargerBar(state, atUpgrade(item.specialWeaponData->weaponDamageValue),
                           atUpgrade(item.specialWeaponData->weaponDefenceValue));
    case Pets:
      return ShowLargerBar(state, atUpgrade(item.playerPetData->shopAttackValue),
                           atUpgrade(item.playerPetData->shopDefenceValue));
    // Kinds without a bar, such as Gold, Skills and the lights, end here. This is a normal answer
    // and isn't logged, unlike in the switches above.
    default: return 0;
  }
}
