/*
 * Builds the shop's copies of platforms, weapons and shields, keeps them by uid, and hangs the
 * selected ones in a chain: platform on the container, weapon on the platform, shield on the
 * weapon's stickman view. A change runs down the chain, so a new platform gets the weapon again
 * and a new weapon gets the shield again. While enabled, it follows the garage's events, whose
 * upgrades count from 0, and adds 1 for the level that the reskinners take. A platform or weapon
 * whose art is not there yet is tried again when it is next selected.
 */
#include "game/modes/tankworld/garage/previews/TankShopHandler.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"
#include "game/modes/tank/player/looks/TankModeTankWeaponReskinner.h"
#include "game/modes/tank/player/modules/ITankModeTankModule.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/shop/previews/ShopLoaderSpriteCatapults.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
// Also takes the piece off its parent, so that a weapon does not stay under the platform it hung
// on. Null is let through, as on the first selection there is no old piece.
void PutAway(const auto& preview) {
  if (!preview) return;
  preview->object.SetActive(false);
  preview->transform.SetParent(nullptr, false);
}

// None while its art is in a bundle that has not arrived.
Ref<SceneObject> AvailableShopTemplate(const auto& record) {
  if (!record) return nullptr;
  // Only bundled art can wait; a record outside the bundle gives its template at once.
  bool waits =
      record->isLoadedInBundle && !AssetBundleManager::instance->IsBundleLoaded(AssetBundleType::TANKMODE_PLAYER);
  return waits ? nullptr : record->ShopTemplate();
}
}  // namespace

// Making all pieces now also loads their drawings, so that the list does not stutter later.
void TankShopHandler::OnCreated() {
  for (const auto& platform : TankModeManager::TanksDataContainer().GetAll()) MakeTankPreview(platform->Uid());
  for (const auto& weapon : TankModeManager::WeaponsDataContainer().GetAll()) MakeWeaponPreview(weapon->Uid());
  for (const auto& subWeapon : TankModeManager::SubWeaponsDataContainer().GetAll())
    subWeapon->shopTemplate.LoadFromResources();
  RespawnTankPreview(TankModeManager::TankModel().SelectedTankUid());
  // Set once the first platform has been dealt with, so whoever gets this handler from Current()
  // finds its maps filled.
  current = this;
}

// Each listener added here has a matching removal in OnDisabled(); one without it would go on
// being called while the handler is disabled.
void TankShopHandler::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_TANK_MODULE_UPDATED, this, &Self::OnModuleUpdated);
  EventManager::AddListener(GameEventType::ON_TANK_SELECTION_CHANGED, this, &Self::OnTankSelected);
  EventManager::AddListener(GameEventType::ON_TANK_WEAPON_SELECTION_CHANGED, this, &Self::OnWeaponSelected);
  EventManager::AddListener(GameEventType::ON_TANK_SHIELD_SELECTION_CHANGED, this, &Self::OnShieldSelected);
  EventManager::TankModePreviewAllClothes.Add(this, &Self::OnPreviewAllClothes);
  EventManager::TankModePreviewClothItem.Add(this, &Self::OnPreviewClothItem);
}

void TankShopHandler::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_TANK_MODULE_UPDATED, this, &Self::OnModuleUpdated);
  EventManager::RemoveListener(GameEventType::ON_TANK_SELECTION_CHANGED, this, &Self::OnTankSelected);
  EventManager::RemoveListener(GameEventType::ON_TANK_WEAPON_SELECTION_CHANGED, this, &Self::OnWeaponSelected);
  EventManager::RemoveListener(GameEventType::ON_TANK_SHIELD_SELECTION_CHANGED, this, &Self::OnShieldSelected);
  EventManager::TankModePreviewAllClothes.Remove(this, &Self::OnPreviewAllClothes);
  EventManager::TankModePreviewClothItem.Remove(this, &Self::OnPreviewClothItem);
}

void TankShopHandler::MakeTankPreview(int uid) {
  Ref<SceneObject> shopTemplate = AvailableShopTemplate(TankModeManager::TanksDataContainer()[uid]);
  // The map gets no entry, and by that RespawnTankPreview() knows to try again.
  if (!shopTemplate) return;
  auto tank = tankPreviews[uid] = Copy(shopTemplate, tankContainer)->Get<TankModeTankFacadeShop>();
  // Finds the reskinner and mounts the sub-weapons once for this copy, before anyone asks for its
  // Reskinner().
  tank->Initialize();
  PutAway(tank);
}

void TankShopHandler::MakeWeaponPreview(int uid) {
  if (Ref<SceneObject> shopTemplate = AvailableShopTemplate(TankModeManager::WeaponsDataContainer()[uid]))
    PutAway(weaponPreviews[uid] = Copy(shopTemplate, tankContainer)->Get<TankModeTankWeaponReskinner>());
}

void TankShopHandler::RespawnTankPreview(int tankUid) {
  // Has to come before the uid changes, as CurrentTank() finds the old piece by it. Selecting the
  // same platform again leaves it in place.
  if (tankUid != currentTankUid) PutAway(CurrentTank());
  currentTankUid = tankUid;
  // Still missing if its art had not arrived when the handler was created.
  if (!CurrentTank()) MakeTankPreview(tankUid);
  if (!CurrentTank()) return;
  HangPreview(CurrentTank()->object, tankContainer);

  const auto& garage = TankModeManager::TankModel();
  if (auto reskinner = CurrentTank()->Reskinner()) {
    // The platform's own upgrade sets the looks of the module that shares its uid: upgrade 2 gives
    // level 3.
    for (const auto& module : CurrentTank()->Get<ITankModeTankPlatform>()->Modules())
      if (module->Data()->uid == tankUid) reskinner->Reskin(*module, garage.Tanks()[tankUid]->Upgrade() + 1);
    // Level() has the 1 added already, and gives 0 for a module that is not owned.
    for (const auto& module : garage.Tanks()[tankUid]->Modules().GetAll())
      reskinner->Reskin(module->Uid(), module->Level());
  }
  // Listeners find the new platform in its looks, but the weapon not yet moved to it.
  CurrentTankChanged();
  // All platforms share one copy of each weapon, so it has to be moved over from the last
  // platform.
  if (auto weapon = garage.CurrentWeapon()) RespawnWeaponPreview(weapon->Uid(), weapon->Upgrade() + 1);
}

// Here upgrade is a level counted from 1, as the callers have added the 1.
void TankShopHandler::RespawnWeaponPreview(int weaponUid, int upgrade) {
  if (weaponUid != currentWeaponUid) PutAway(CurrentWeapon());
  currentWeaponUid = weaponUid;
  // The uid is kept even with no platform to hold the weapon, but nothing is hung.
  if (!CurrentTank()) return;
  if (!CurrentWeapon()) MakeWeaponPreview(weaponUid);
  if (!CurrentWeapon()) return;
  CurrentTank()->Attach(CurrentWeapon());
  CurrentWeapon()->Reskin(upgrade);
  // The shield hangs on the view of the weapon before, so it has to move along. With none
  // selected, NoItem puts the old one away.
  RespawnShieldPreview(TankModeManager::TankModel().SelectedShieldUid().value_or(NoItem));
  OnPreviewAllClothes(false, CharacterBodyRegion::Arms);
}

void TankShopHandler::RespawnShieldPreview(int shieldUid) {
  if (shieldUid != currentShieldUid) PutAway(CurrentShield());
  currentShieldUid = shieldUid;
  Ref<TankModeShieldData> data = TankModeManager::ShieldsDataContainer()[shieldUid];
  if (!CurrentWeapon() || !data) return;
  // Made when first shown, unlike platforms and weapons, which OnCreated() makes ahead.
  if (!CurrentShield() && data->ShopTemplate())
    shieldPreviews[shieldUid] = Copy(data->ShopTemplate(), tankContainer)->Get<Logic::Shield::ShieldBase>();
  Ref<Logic::Shield::ShieldBase> shield = CurrentShield();
  if (!shield) return;

  // The two half-sphere shields have a mount of their own; the other types share shieldPosition.
  bool isArc = shield->shieldType == ShieldType::TankMode_ShieldBlue_HalfSphere ||
               shield->shieldType == ShieldType::TankMode_ShieldRed_HalfSphere;
  HangPreview(shield->object, isArc ? StickmanView()->arcShieldPosition : StickmanView()->shieldPosition);
  shield->InitShieldForShop(shieldUid, TankModeManager::TankModel().Shields()[shieldUid]->Upgrade(), data);
  shield->ActivateForShop();
}

// The view is part of the weapon's copy, so it changes with the weapon and is null without one.
Ref<ShopLoaderSpriteCatapults> TankShopHandler::StickmanView() const {
  return CurrentWeapon() ? CurrentWeapon()->Get<ShopLoaderSpriteCatapults>() : nullptr;
}

// A pack brings modules of a tank that is not shown yet; they get their looks when it is.
void TankShopHandler::OnModuleUpdated(const Hashtable& news) {
  if (!news.Has("moduleUid") || !CurrentTank() || !CurrentTank()->Reskinner()) return;
  int uid = news.Get<int>("moduleUid");
  auto isIt = [&](const auto& module) { return module->Data()->uid == uid; };
  // A moduleUpgrade of 1 in the news becomes level 2.
  if (std::ranges::any_of(CurrentTank()->Get<ITankModeTankPlatform>()->Modules(), isIt))
    CurrentTank()->Reskinner()->Reskin(uid, news.Get<int>("moduleUpgrade") + 1);
}

void TankShopHandler::OnTankSelected(const Hashtable& news) {
  if (news.Has("moduleUid")) RespawnTankPreview(news.Get<int>("moduleUid"));
}

void TankShopHandler::OnWeaponSelected(const Hashtable& news) {
  if (news.Has("moduleUid")) RespawnWeaponPreview(news.Get<int>("moduleUid"), news.Get<int>("moduleUpgrade") + 1);
}

// This news is read by its own key and needs no upgrade, which RespawnShieldPreview() takes from
// the garage.
void TankShopHandler::OnShieldSelected(const Hashtable& news) {
  if (news.Has("shieldUid")) RespawnShieldPreview(news.Get<int>("shieldUid"));
}

void TankShopHandler::OnPreviewAllClothes(bool afterEquip, CharacterBodyRegion region) {
  // With no weapon on show there is no stickman to dress, and the call does nothing.
  if (StickmanView()) StickmanView()->ResetClothes(afterEquip, region);
}

void TankShopHandler::OnPreviewClothItem(CharacterBodyRegion region, int index) {
  if (StickmanView()) StickmanView()->PreviewPlayerArmor(region, index);
}
