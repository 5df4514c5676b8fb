/*
 * Counts the pieces of a sub-weapon and mounts them in the slots of a platform. Mounting and
 * clearing write the slot's state first and then change the tank on show, if there is one. A
 * slot's state is the uid of what stands there, and below 1 it is empty. Equip and ClearEquip name
 * a slot by its place in the platform's list, while the shown tank knows it by its uid.
 */
#include "game/modes/tankworld/garage/actions/TankSubWeaponActions.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/previews/TankShopHandler.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"

namespace Logic::Global::GameMode::TankMode::Data {
namespace {
int PlatformChosenInShop() {
  return ShopManager::instance ? ShopManager::instance->ParentOf(ShopPanelDataType::TankMode_Equipment)
                               : TankModeManager::TankModel().SelectedTankUid();
}

std::vector<Owned<SelectedElementWithSlot>> SlotsOfPlatform(int tankUid) {
  auto platform = TankModeManager::TankModel().SelectedSubWeapons()[tankUid];
  // No index fits an empty list, so for such a platform Equip fails, ClearEquip does nothing and
  // GetEmptySlot gives -1.
  if (!platform) return {};
  return platform->Slots().GetAll();
}

Ref<TankModeTankFacadeShop> TankOnShow() {
  return TankShopHandler::Current() ? TankShopHandler::Current()->CurrentTank() : nullptr;
}
}  // namespace

void TankSubWeaponActions::Buy() {
  // Without data, the purchase sets upgrade 0 and leaves the amount alone here; later ones add 1
  // to it.
  if (!subWeapon.HasData()) return subWeapon.SetUpgrade(0);
  subWeapon.AmountComponent().SetAmount(SumWithoutOverflow(subWeapon.AmountComponent().Amount(), 1));
}

bool TankSubWeaponActions::Upgrade() { return subWeapon.RaiseUpgradeTo(subWeapon.Upgrade() + 1); }

bool TankSubWeaponActions::Equip(int& slotId) {
  auto slots = SlotsOfPlatform(PlatformChosenInShop());
  // Written before the checks, so the caller gets the chosen place even when the answer is false.
  slotId = ShopManager::instance->TowerSlotIndex;
  // The range check must stand first, for the second half reads the slot.
  if (!IsIndexOf(slots, slotId) || slots[slotId]->State() >= 1) return false;
  slots[slotId]->SetState(subWeapon.Uid());
  if (Ref<TankModeTankFacadeShop> tank = TankOnShow()) {
    auto shopTemplate = TankModeManager::SubWeaponsDataContainer()[subWeapon.Uid()]->shopTemplate.LoadFromResources();
    tank->SubWeaponsExtension().SpawnWeapon(shopTemplate, subWeapon.Uid(), slots[slotId]->SlotId());
  }
  return true;
}

void TankSubWeaponActions::ClearEquip(int slotId, int tankUid) {
  auto slots = SlotsOfPlatform(tankUid == -1 ? PlatformChosenInShop() : tankUid);
  if (!IsIndexOf(slots, slotId)) return;
  slots[slotId]->SetState(0);
  if (Ref<TankModeTankFacadeShop> tank = TankOnShow())
    tank->SubWeaponsExtension().RemoveWeapon(slots[slotId]->SlotId());
}

int TankSubWeaponActions::GetEmptySlot() const {
  for (const auto& slot : SlotsOfPlatform(PlatformChosenInShop()))
    if (slot->State() < 1) return slot->SlotId();
  return -1;
}

void TankSubWeaponActions::Preview() {
  EventManager::TriggerEvent(GameEventType::ON_TANK_SUBWEAPON_SELECTION_CHANGED, {{"subWeaponUid", subWeapon.Uid()}});
}

void TankSubWeaponActions::Subtract(int) {
  // Stops at 0: an amount of 3 gives 2, while 1 and 0 both give 0.
  int left = std::max(subWeapon.AmountComponent().Amount(), 1) - 1;
  subWeapon.AmountComponent().SetAmount(left);
  auto holdsIt = [this](const auto& slot) { return slot->State() == subWeapon.Uid(); };
  for (Ref<TankModeTankData> platform : TankModeManager::TanksDataContainer().GetAll()) {
    // Each platform is held to the limit by itself: with 2 left, one that mounts 3 loses the first
    // of them and then the loop stops. It ends because ClearEquip empties the same slots that this
    // list points to.
    auto slots = SlotsOfPlatform(platform->Uid());
    while (std::ranges::count_if(slots, holdsIt) > left) ClearEquip(FirstIndexWhere(slots, holdsIt), platform->Uid());
  }
}
}  // namespace Logic::Global::GameMode::TankMode::Data
