/*
 * Grants the goods of the tank mode through the garage. Most handlers look the good up by its uid,
 * make sure that it is owned, raise its upgrade or count, and then equip it if asked. Weapons,
 * shields and tanks are equipped only when they stand later in the shop than the present one,
 * which is why these handlers take no checkMaxValue. Projectiles and clothes use the stocks of the
 * castle, but are equipped in the garage.
 */
#include "game/economy/ShopSorterModule.h"
#include "game/economy/rewards/GamePrizeReward.h"
#include "game/economy/rewards/PrizeRecords.h"

namespace {

// To buy what is owned would set it back to its first upgrade.
template <class Good>
void OwnAtLeast(Good& good, int upgrade) {
  if (!good.IsBought()) good.ShopActions().Buy();
  good.ShopActions().UpgradeTo(upgrade);
}

// The shop lists its goods from the weakest to the strongest.
bool StandsLaterInShop(ShopPanelDataType kind, int uid, const Owned<GarageItem>& current) {
  // Uids say nothing about strength, so both are turned into shop positions first. Position 5
  // beats 2, an equal position doesn't win, and anything beats an empty place.
  return !current || ShopSorterModule::TransformIndexForSelectedItem(kind, current->Uid()) <
                         ShopSorterModule::TransformIndexForSelectedItem(kind, uid);
}

}  // namespace

void GamePrizeReward::ReceiveTankModeWeaponReward(Ref<TankModeWeaponData> data, int upgrade, bool equip) {
  auto weapon = Prizes::Garage().Weapons()[data->uid];
  if (!weapon) return;
  OwnAtLeast(*weapon, upgrade);
  if (equip && StandsLaterInShop(ShopPanelDataType::TankMode_Weapons, data->uid, Prizes::Garage().CurrentWeapon()))
    weapon->ShopActions().Equip();
}

void GamePrizeReward::ReceiveTankModeSkillReward(Ref<TankModeSkillData> data, int count, bool equip) {
  auto skill = Prizes::Garage().Skills()[data->uid];
  if (!skill) return;
  skill->ShopActions().BuyCount(count);
  if (equip) skill->ShopActions().Equip();
}

void GamePrizeReward::ReceiveTankModeProjectileReward(Ref<ProjectileData> data, int count, bool equip) {
  Prizes::ProjectileStock().BuyProjectileByType(data->prefabType, count);
  // The shots lie in the common stock, but the garage's current weapon loads them.
  if (equip) Prizes::Garage().CurrentWeapon()->TryEquipProjectile(data->prefabType, true);
}

void GamePrizeReward::Receive(Ref<ClothesSetData> set, CharacterBodyRegion region, bool equip) {
  auto& clothes = Prizes::Garage().WeaponStickman().EquippedClothes();
  int index = Prizes::Wardrobe().DataToIndex(set);
  // Compared before the purchase. An equal set passes, so the same piece may be put on again.
  bool isAsGood = !clothes[region].IsEquipped() || clothes[region].Index() <= index;
  // Automatic equipping is off, because the garage's character has clothes of its own, which the
  // next step changes.
  BuyClothes(set, region, false);
  if (equip && isAsGood) clothes.ShopActions().Equip(region, index);
}

void GamePrizeReward::Receive(Ref<TankModeSubWeaponData> data, int count, bool equip) {
  auto& garage = Prizes::Garage();
  auto subWeapon = garage.SubWeapons()[data->uid];
  if (!subWeapon || count < 1) return;
  // One call buys one piece, so a count of 3 takes three calls.
  for (int piece = 0; piece < count; piece++) subWeapon->ShopActions().Buy();
  auto platform = garage.SelectedSubWeapons()[garage.SelectedTankUid()];
  if (!equip || !platform) return;
  for (const auto& slot : platform->Slots().GetAll()) {
    // A slot's state holds the uid of what is fitted, and a value below 1 means free. Only the
    // first free slot is filled; with none free, the pieces are owned but not fitted.
    if (slot->State() >= 1) continue;
    slot->SetState(data->uid);
    subWeapon->ShopActions().Preview();
    return;
  }
}

void GamePrizeReward::Receive(Ref<TankModeShieldData> data, int upgrade, bool equip) {
  auto shield = Prizes::Garage().Shields()[data->uid];
  if (!shield) return;
  OwnAtLeast(*shield, upgrade);
  if (!equip || !StandsLaterInShop(ShopPanelDataType::TankMode_Shields, data->uid, Prizes::Garage().CurrentShield()))
    return;
  shield->ShopActions().Equip();
  shield->ShopActions().Preview();
}

void GamePrizeReward::Receive(Ref<TankModeTankData> data, int upgrade, bool equip) {
  auto platform = Prizes::Garage().Tanks()[data->Uid()];
  if (!platform) return;
  if (!platform->IsBought()) platform->ShopActions().Buy();
  // A tank has no upgrade of its own here, so the level goes to each of its modules, even if the
  // tank was owned before.
  for (const Ref<TankModeTankModuleData>& part : data->modules) Receive(part, upgrade);
  if (equip && StandsLaterInShop(ShopPanelDataType::TankMode_Tank, data->Uid(), Prizes::Garage().CurrentTank()))
    platform->ShopActions().Equip();
}

void GamePrizeReward::Receive(Ref<TankModeTankModuleData> data, int upgrade) {
  if (upgrade < 1) return;
  // The record doesn't tell which tank it belongs to, so all tanks are searched by its uid.
  // Rewards count from 1 and the garage from 0: level 3 becomes upgrade 2, and level 0 has already
  // been turned away.
  for (const auto& platform : Prizes::Garage().Tanks().GetAll())
    if (auto part = platform->Modules()[data->uid]) OwnAtLeast(*part, upgrade - 1);
}
