/*
 * Dresses a platform copy for the shop: it finds the reskinner, hangs the weapon on its connector
 * and mounts the chosen sub-weapons. Sub-weapons go from the garage's saved slots, through a stock
 * check, to a copy under the mount that has the same place in order as the slot.
 */
#include "game/modes/tankworld/garage/previews/TankModeTankFacadeShop.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/modes/tank/player/effects/TankModeTankEngineParticles.h"
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"
#include "game/modes/tank/player/looks/TankModeTankWeaponReskinner.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/previews/ShopLoaderSpriteCatapults.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

// Has to run before Reskinner() is used, which gives null until then. A platform without a
// reskinner still gets its sub-weapons.
void TankModeTankFacadeShop::Initialize() {
  reskinner = Get<ITankModeTankPlatformReskinner>();
  if (reskinner) reskinner->Initialize();
  subWeapons.Initialize(tankData->Uid());
}

// The weapon held before is only forgotten here; the caller has to put it away first.
void TankModeTankFacadeShop::Attach(Ref<TankModeTankWeaponReskinner> newWeapon) {
  weapon = newWeapon;
  HangPreview(weapon->object, connectorPlatform2WeaponPosition);
}

Ref<TankModeTankEngineParticles> TankModeTankFacadeShop::EngineParticles() const {
  return Get<TankModeTankEngineParticles>();
}

void TankModeTankFacadeShop::SubWeapons::Initialize(int tankUid) {
  // With no saved selection for this platform the slot list stays empty, and nothing is mounted.
  if (auto selection = TankModeManager::TankModel().SelectedSubWeapons()[tankUid])
    subWeaponsSlotsData = selection->Slots().GetAll();
  SpawnWeapons();
}

void TankModeTankFacadeShop::SubWeapons::SpawnWeapons() {
  for (const auto& slot : subWeaponsSlotsData) {
    auto stock = TankModeManager::TankModel().SubWeapons()[slot->State()];
    // A slot may still name a sub-weapon that has run out; its mount then stays bare.
    if (!stock || stock->AmountComponent().Amount() <= 0) continue;
    SpawnWeapon(TankModeManager::SubWeaponsDataContainer()[stock->Uid()]->shopTemplate.LoadFromResources(),
                stock->Uid(), slot->SlotId());
  }
}

void TankModeTankFacadeShop::SubWeapons::SpawnWeapon(Ref<SceneObject> weaponTemplate, int, int slotUid) {
  constexpr float tiltInShop = 40;
  int place = GetSlotOrderIdByUid(slotUid);
  if (!weaponTemplate || !IsIndexOf(subWeaponsSlots, place)) return;
  Transform& mounted = Copy(weaponTemplate, subWeaponsSlots[place])->transform;
  mounted.SetLocalPosition({});
  // Tilted by 40 degrees in the shop scene, straight in any other.
  mounted.SetAngle(IsActiveScene(SceneIndex::ShopScene) ? tiltInShop : 0);
}

// Turns a slot's uid into its place in the list: if the saved slots have uids 5, 7 and 9, then 7
// gives 1, the second mount.
int TankModeTankFacadeShop::SubWeapons::GetSlotOrderIdByUid(int slotUid) const {
  return FirstIndexWhere(subWeaponsSlotsData, [=](const auto& slot) { return slot->SlotId() == slotUid; });
}

void TankModeTankFacadeShop::SubWeapons::RemoveWeapon(int slotUid) {
  int place = GetSlotOrderIdByUid(slotUid);
  if (!IsIndexOf(subWeaponsSlots, place)) return;
  for (const Ref<Transform>& mounted : subWeaponsSlots[place]->Children()) Destroy(mounted->object);
}
