/*
 * Lends the listed suits to a subscriber and takes them back afterwards, both in the wardrobe and
 * on the tank's stickman. An order is only noted in isSubscribed at first; Apply carries it out at
 * once if the wardrobe is ready, or else when its Initialized event comes.
 */
#include "game/abilities/armour/ArmourSubscriptionBooster.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/previews/ShopPreviewControl.h"

namespace {

auto& ClothesOnTank() {
  return Logic::Global::GameMode::TankMode::TankModeManager::TankModel().WeaponStickman().EquippedClothes();
}

// Does nothing unless the shop is open at one of its two armour panels, each of which has a
// preview of its own.
void ShowClothesInShop() {
  Ref<ShopManager> shop = ShopManager::instance;
  if (!shop) return;
  if (shop->CheckShopType(ShopPanelDataType::Armour))
    shop->previewControl->PreviewAllClothes(false, CharacterBodyRegion::FullSet);
  else if (shop->CheckShopType(ShopPanelDataType::TankMode_Armour))
    shop->previewControl->PreviewAllClothesInTankMode(false, CharacterBodyRegion::FullSet);
}

void LendSuit(Logic::Global::ClothesManager& wardrobe, Ref<ClothesSetData> set) {
  // Must be asked before the purchase, which changes the answer. Only a new suit is put on the
  // tank, so a repeated order doesn't undress what the player has chosen since.
  bool isNew = wardrobe.GetAnyFromSetIsBought(set) != 1;
  wardrobe.BuyEntireSet(set, isNew);
  if (isNew) ClothesOnTank().ShopActions().Equip(CharacterBodyRegion::FullSet, wardrobe.DataToIndex(set));
  ShowClothesInShop();
}

void TakeSuitBack(Logic::Global::ClothesManager& wardrobe, Ref<ClothesSetData> set) {
  int index = wardrobe.DataToIndex(set);
  wardrobe.ResetArmour(set, CharacterBodyRegion::FullSet);
  // Clears only the regions that still wear this suit: if the player has swapped the helmet for
  // another suit's, that helmet stays on.
  for (CharacterBodyRegion region : wardrobe.regionsToEquip) {
    if (wardrobe.GetEquipedClotheSetIndex(region) == index) wardrobe.SetEquipedClothe(region, NoItem, false);
    if (ClothesOnTank()[region].Index() == index) ClothesOnTank().ShopActions().Deequip(region);
  }
}

}  // namespace

// Of several orders that come before the wardrobe is ready, the last one holds.
void ArmourSubscriptionBooster::ApplyWhenReady(bool subscribed) {
  isSubscribed = subscribed;
  auto& wardrobe = Logic::Global::ClothesManager::Instance();
  if (wardrobe.IsInitialized()) return Apply();
  // Removed first, so that two early orders don't leave two subscriptions.
  wardrobe.Initialized.Remove(this, &Self::Apply);
  wardrobe.Initialized.Add(this, &Self::Apply);
}

void ArmourSubscriptionBooster::Apply() {
  auto& wardrobe = Logic::Global::ClothesManager::Instance();
  wardrobe.Initialized.Remove(this, &Self::Apply);
  for (const Ref<ClothesSetData>& set : clothes) isSubscribed ? LendSuit(wardrobe, set) : TakeSuitBack(wardrobe, set);
}
