/*
 * Turns one reward description into changes of the player's inventories. ReceiveReward first makes
 * sure that the item can be granted, may pay gold in place of something already owned, and
 * otherwise scales the count and hands over to Grant, which picks a handler by the item's kind. A
 * handler adds the good to its stock and equips it afterwards or in the same call, so equipping
 * works on something that is already there. Nothing is stored here: the state lives in the
 * inventories reached through Prizes, the currency manager and the decoration module. The tank's
 * handlers share Grant and BuyClothes with those of the castle.
 */
#include "game/economy/rewards/GamePrizeReward.h"

#include <cmath>
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

namespace {

// Lights and pets are kept alike.
template <class Stock, class Type>
void GrantSingleGood(Stock& stock, Type type, int upgrade, bool equip) {
  // Ownership is settled first, so that the upgrade and the equipping act on a good that the stock
  // already holds.
  stock.BuyItem(type, true);
  stock.UpgradeItem(type, upgrade);
  if (equip) stock.EquipItem(type);
}

// The gold and jewel handlers call this after they have changed the balance. Tickets and goods
// don't pass through it.
void ReportEarned(Model::CurrencyType currency, int amount) {
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::CurrencyEarned(currency, amount, false);
}

}  // namespace

void GamePrizeReward::ReceiveReward(const GamePrizeRewardItem& rewardItem, bool equip, bool giveGoldIfBought,
                                    bool checkMaxValue, float multiplier) {
  // This has to stay ahead of everything else, because the handlers read fields through the record
  // without testing it for null.
  if (!Prizes::HasRecord(rewardItem) || !Prizes::HasUpgrade(rewardItem, rewardItem.itemUpgrade)) return;
  // Both checks have the same signature, so this is a plain function pointer chosen by kind. It is
  // called only when giveGoldIfBought is set.
  auto isOwned = GamePrizeHelper::IsUpgradable(rewardItem) ? GamePrizeHelper::CheckItemIsBoughtAndUpgraded
                                                           : GamePrizeHelper::CheckItemIsBought;
  // The gold is the purchase cost plus the full upgrade cost. Neither count nor multiplier touches
  // it: a good worth 500 with upgrades worth 300 pays 800, even with a multiplier of 2.
  if (giveGoldIfBought && isOwned(rewardItem)) return ReceiveGoldReward(GamePrizeHelper::GetItemCost(rewardItem));
  // Halves are rounded away from zero: 3 items at 1.5 make 4.5 and become 5, while 1 item at 0.4
  // becomes 0. A result of 0 is still passed on to the handler.
  Grant(rewardItem, static_cast<int>(std::lround(static_cast<float>(rewardItem.itemCount) * multiplier)), equip,
        checkMaxValue);
}

// Expects an item that ReceiveReward has checked. The kind alone decides which record is read, so
// records of other kinds that are still set do no harm.
void GamePrizeReward::Grant(const GamePrizeRewardItem& item, int scaledCount, bool equip, bool checkMaxValue) {
  using enum ShopPanelDataType;
  int upgrade = item.itemUpgrade;
  switch (item.itemType) {
    case Weapons: return ReceiveWeaponReward(item.weaponData, upgrade, equip, checkMaxValue);
    case Projectiles: return ReceiveProjectileReward(item.projectileData, scaledCount, equip);
    case Shields: return ReceiveShieldReward(item.shieldData, upgrade, equip, checkMaxValue);
    case GroundDefences: return ReceiveGroundDefenceReward(item.groundDefenceData, scaledCount, equip);
    case Towers: return ReceiveTowerReward(item.towerData, upgrade, equip, checkMaxValue);
    case TowerSlot: return ReceiveTowerWeaponReward(item.towerWeaponData, scaledCount, equip);
    case Armour: return ReceiveClothesReward(item.clothesSetData, item.clothesRegion, equip, checkMaxValue);
    case Skills: return ReceiveSkillReward(item.skillData, scaledCount, equip);
    case TowerSpecialSlot: return ReceiveTowerSpecialWeaponReward(item.specialWeaponData, upgrade, equip);
    case Spotlight: return ReceiveSpotlightReward(item.spotlightData, upgrade, equip);
    case PassiveLight: return ReceivePassiveLightReward(item.passiveLightData, upgrade, equip);
    case Gold: return ReceiveGoldReward(scaledCount);
    case Pets: return ReceivePetReward(item.playerPetData, upgrade, equip);
    case Jewel: return ReceiveJewelReward(scaledCount);
    case Tickets: return ReceiveTicketsReward(scaledCount);
    // A decoration is identified by its name or theme alone, so count, upgrade and equip have no
    // effect on it.
    case Decorations: return ReceiveDecorationsReward(item.decorationsName);
    case DecorationsBackground: return ReceiveDecorationsBackgroundReward(item.decorationTheme);
    // The overloads of Receive are told apart by the type of the record, so changing a field's
    // type in the item can silently select another one.
    case TankMode_Tank: return Receive(item.tankModeTankData, upgrade, equip);
    case TankMode_Modules: return Receive(item.tankModeTankModuleData, upgrade);
    case TankMode_Weapons: return ReceiveTankModeWeaponReward(item.tankModeWeaponData, upgrade, equip);
    case TankMode_Skills: return ReceiveTankModeSkillReward(item.tankModeSkillData, item.itemCount, equip);
    case TankMode_Shields: return Receive(item.tankModeShieldData, upgrade, equip);
    case TankMode_Equipment: return Receive(item.tankModeSubweaponData, item.itemCount, equip);
    case TankMode_Projectiles: return ReceiveTankModeProjectileReward(item.projectileData, scaledCount, equip);
    case TankMode_Armour: return Receive(item.clothesSetData, item.clothesRegion, equip);
    // Kinds without a handler, such as Energy and Ether, give nothing and log nothing here.
    default: return;
  }
}

// Serves both a reward of gold and the compensation for a good that is already owned, so both are
// reported as earned.
void GamePrizeReward::ReceiveGoldReward(int goldAmount) {
  Prizes::Progress().AddMoney(goldAmount, true);
  ReportEarned(Model::CurrencyType::Gold, goldAmount);
}

void GamePrizeReward::ReceiveJewelReward(int jewelAmount) {
  GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, jewelAmount);
  ReportEarned(Model::CurrencyType::Jewel, jewelAmount);
}

void GamePrizeReward::ReceiveTicketsReward(int amount) { EndlessAccessModule::PurchaseTickets(amount); }

void GamePrizeReward::ReceiveDecorationsReward(DecorationItemId id) {
  if (Ref<DecorationModule> decorations = PlayerCustomization::GetDecorationModule()) decorations->PrizeItem(id);
  // The event goes out even when there is no decoration module, so a listener can't take it as
  // proof that something was unlocked.
  EventManager::TriggerEvent(GameEventType::ON_DECORATION_BACKGROUND_UPDATE_IN_MAINMENU);
}

void GamePrizeReward::ReceiveDecorationsBackgroundReward(DecorationTheme theme) {
  if (Ref<DecorationModule> decorations = PlayerCustomization::GetDecorationModule()) decorations->PrizeTheme(theme);
  EventManager::TriggerEvent(GameEventType::ON_DECORATION_BACKGROUND_UPDATE_IN_MAINMENU);
}

void GamePrizeReward::ReceiveWeaponReward(Ref<WeaponData> data, int upgrade, bool equip, bool checkMaxValue) {
  auto& progress = Prizes::Progress();
  progress.UpgradeWeaponInPack(data, upgrade);
  int index = Prizes::WeaponList().DataToIndex(data);
  // The position in the weapon list serves as the rank. With checkMaxValue, weapon 4 replaces a
  // selected 2, but weapon 2 doesn't replace itself; without it, any weapon is equipped.
  if (equip && (!checkMaxValue || progress.GetSelectedCatapult() < index)) progress.EquipCatapult(index, false);
}

void GamePrizeReward::ReceiveProjectileReward(Ref<ProjectileData> data, int count, bool equip) {
  Prizes::ProjectileStock().BuyProjectileByType(data->prefabType, count);
  if (equip) Prizes::ProjectileStock().TryEquipProjectile(data->prefabType, false);
}

void GamePrizeReward::ReceiveShieldReward(Ref<ShieldData> data, int upgrade, bool equip, bool checkMaxValue) {
  auto& shields = Prizes::ShieldStock();
  // The selection is read before the purchase, since BuyShieldPack may equip the new shield in the
  // same call. Having no shield counts as worse than any shield.
  int selected = shields.GetSelectedShield();
  bool isBetter = selected == NoItem || selected < shields.GetIndexByData(data);
  shields.BuyShieldPack(data->shieldType, upgrade, false, equip && (isBetter || !checkMaxValue));
}

void GamePrizeReward::ReceiveGroundDefenceReward(Ref<GroundDefenceData> data, int count, bool equip) {
  Prizes::DefenceStock().AddDefenceAsPrize(data->prefabType, count);
  if (equip) Prizes::DefenceStock().EquipDefence(data->prefabType);
}

void GamePrizeReward::ReceiveTowerReward(Ref<TowerData> data, int upgrade, bool equip, bool checkMaxValue) {
  auto& towers = Prizes::TowerStock();
  bool isBetter = towers.GetSelectedTower() < towers.GetIndexByData(data);
  // Purchase and equipping are one call, so the decision has to be ready beforehand.
  towers.BuyTowerPack(data, upgrade, equip && (isBetter || !checkMaxValue));
}

void GamePrizeReward::ReceiveTowerWeaponReward(Ref<TowerWeaponData> data, int count, bool equip) {
  Prizes::TowerStock().AddWeaponsAsPrize(data->type, count);
  if (equip) Prizes::TowerStock().EquipWeapon(data->type);
}

void GamePrizeReward::ReceiveClothesReward(Ref<ClothesSetData> set, CharacterBodyRegion region, bool equip,
                                           bool checkMaxValue) {
  auto& wardrobe = Prizes::Wardrobe();
  // A full set has no single worn index, so the body piece stands for all of it. With body 3 worn,
  // full set 2 is bought but not put on under checkMaxValue, whatever the other regions wear.
  int worn =
      wardrobe.GetEquipedClotheSetIndex(region == CharacterBodyRegion::FullSet ? CharacterBodyRegion::Body : region);
  // An equal index passes here, unlike for weapons, shields and towers: a piece of set 2 is put on
  // over a worn set 2.
  bool isAsGood = worn == NoItem || wardrobe.DataToIndex(set) >= worn;
  BuyClothes(set, region, equip && (isAsGood || !checkMaxValue));
}

// Also used by the tank's clothes handler, which turns autoEquip off and dresses its own
// character.
void GamePrizeReward::BuyClothes(Ref<ClothesSetData> set, CharacterBodyRegion region, bool autoEquip) {
  if (region == CharacterBodyRegion::FullSet)
    Prizes::Wardrobe().BuyEntireSet(set, autoEquip);
  else
    Prizes::Wardrobe().BuySetElementWithEquip(set, region, autoEquip);
}

void GamePrizeReward::ReceiveSkillReward(Ref<SkillData> data, int count, bool equip) {
  Prizes::SkillStock().AddSkillAsPrize(data->skillType, count);
  if (equip) Prizes::SkillStock().EquipSkill(data->skillType);
}

void GamePrizeReward::ReceiveTowerSpecialWeaponReward(Ref<TowerSpecialWeaponData> data, int upgrade, bool equip) {
  Prizes::SpecialStock().BuySpecialWeapon(data->type, true);
  Prizes::SpecialStock().UpgradeSpecialWeapon(data->type, upgrade, false);
  // The special weapon is bought and upgraded in its own stock, but it is the tower stock that
  // equips it.
  if (equip) Prizes::TowerStock().EquipSpecialWeapon(data->type);
}

void GamePrizeReward::ReceiveSpotlightReward(Ref<SpotlightTowerData> data, int upgrade, bool equip) {
  GrantSingleGood(Prizes::SpotlightStock(), data->spotlightType, upgrade, equip);
}

void GamePrizeReward::ReceivePassiveLightReward(Ref<PassiveLightingData> data, int upgrade, bool equip) {
  GrantSingleGood(Prizes::PassiveLightStock(), data->lightType, upgrade, equip);
}

void GamePrizeReward::ReceivePetReward(Ref<Model::PlayerPetData> data, int upgrade, bool equip) {
  GrantSingleGood(Prizes::PetStock(), data->PetType, upgrade, equip);
}
