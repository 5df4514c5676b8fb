/*
 * Puts on the shop's stage what is selected or being tried: shields, ground defences, clothes,
 * lights, tower weapons and tank items. Initialize sizes the lists of spawned weapons and shields
 * and then shows the current selection through PreviewDefault, so it has to run first. A shield
 * hangs on the weapon that lastActiveWeapon points to. Clothes in the tank mode are passed on as
 * events, while the tank's platforms, weapons and shields run their own preview action.
 */
#include "game/shop/previews/ShopPreviewControl.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/abilities/GroundDefenceData.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/shop/previews/PassivelightShop.h"
#include "game/shop/previews/ShopLoaderSpriteCatapults.h"
#include "game/shop/previews/SpotlightShop.h"
#include "game/shop/previews/TowerShopControl.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace {
Logic::Global::GameMode::TankModeTankModel& PreviewedGarage() {
  return Logic::Global::GameMode::TankMode::TankModeManager::TankModel();
}

void PreviewIfThere(const auto& garageItem) {
  // A uid without an item in the garage is passed over silently.
  if (garageItem) garageItem->ShopActions().Preview();
}

void EmptyDefenceSlot(const Transform& slot) {
  for (const Ref<Transform>& child : slot.Children()) {
    Ref<SceneObject> defence = child->object;
    // Objects from a pool go back to it for reuse; the others are destroyed.
    ObjectPools::IsFromPool(defence) ? ObjectPools::Return(defence) : Destroy(defence);
  }
}
}  // namespace

void ShopPreviewControl::Initialize() {
  // There is one place for each index, so a catapult or shield index serves directly as its place.
  // This precedes PreviewDefault, which already reads both lists.
  spawnedWeapons.resize(WeaponDataLoader::instance->GetPlayerCatapultsCount());
  spawnedShields.resize(Logic::Global::ShieldController::instance->GetTotalShieldCount());
  PreviewDefault();
}

void ShopPreviewControl::PreviewDefault() {
  PreviewShield(Logic::Global::ShieldController::instance->GetSelectedShield(), true);
  PreviewAllGroundDefences();
  // With false the skins are loaded whole, so the region given here makes no difference to them.
  PreviewAllClothes(false, CharacterBodyRegion::Arms);
  PreviewSpotlight();
  PreviewPassiveLight();
  PreviewTankPlatform(PreviewedGarage().SelectedTankUid());
  PreviewTankWeapon(PreviewedGarage().SelectedWeaponUid());
  PreviewAllClothesInTankMode(false, CharacterBodyRegion::Arms);
}

void ShopPreviewControl::OnIAPBought() {
  // The true flag forces the shield to be hung again even if it is already the active one.
  PreviewShield(Logic::Global::ShieldController::instance->GetSelectedShield(), true);
  PreviewAllClothes(false, CharacterBodyRegion::Arms);
}

// PassiveLight hides the ground defences, and GroundDefences hides the lamps. On the other panels
// both are shown.
void ShopPreviewControl::SetPreviewVisibility(ShopPanelDataType nextType) {
  groundDefenceParent->SetActive(nextType != ShopPanelDataType::PassiveLight);
  passiveLightPreview->object.SetActive(nextType != ShopPanelDataType::GroundDefences);
}

void ShopPreviewControl::PreviewTowerWeapons(int towerIndex, int slotIndex, int weaponIndex) {
  towerPreviewControl->TowerSlotModified(towerIndex, slotIndex, weaponIndex);
}

void ShopPreviewControl::PreviewTowerSpecialWeapon(int towerIndex, int slotIndex, int weaponIndex) {
  towerPreviewControl->TowerSpecialSlotModified(towerIndex, slotIndex, weaponIndex);
}

void ShopPreviewControl::PreviewShield(int shieldIndex, bool initial) {
  // Asking again for the shield on show does nothing, unless the call is an initial one.
  if (shieldIndex == lastActiveShield && !initial) return;
  // An initial call ignores the index it was given and takes the selection from the controller.
  if (initial) shieldIndex = Logic::Global::ShieldController::instance->GetSelectedShield();
  // The old shield must be hidden before lastActiveShield is overwritten, as that index is how it
  // is found.
  if (auto shown = EntryOr(spawnedShields, lastActiveShield, nullptr)) shown->object.SetActive(false);
  lastActiveShield = shieldIndex;
  // The new index is already stored by now, so it is kept even when there is no weapon to hang the
  // shield on.
  auto weapon = EntryOr(spawnedWeapons, lastActiveWeapon, nullptr);
  if (weapon && IsIndexOf(spawnedShields, shieldIndex)) HangShield(shieldIndex, *weapon);
}

void ShopPreviewControl::HangShield(int shieldIndex, const ShopLoaderSpriteCatapults& weapon) {
  const auto& shields = *Logic::Global::ShieldController::instance;
  Ref<Logic::Shield::ShieldBase>& shield = spawnedShields[shieldIndex];
  // A shield is copied from its template on first use and kept in its place, so later previews
  // move the same object. A missing template is reported and leaves the place empty, and the next
  // call tries again.
  if (!shield) {
    Ref<SceneObject> shieldTemplate = shields.GetShieldPrefab(shieldIndex);
    if (!shieldTemplate) return GameMessages::Report("Shield " + std::to_string(shieldIndex) + " has no template");
    shield = Copy(shieldTemplate)->Get<Logic::Shield::ShieldBase>();
  }
  ShieldType type = shields.GetTypeByIndex(shieldIndex);
  // These two types hang on the arc anchor of the weapon, the rest on the ordinary one.
  bool isArc = type == ShieldType::DestroyerSpoon || type == ShieldType::ReflectorSpoon;
  HangPreview(shield->object, isArc ? weapon.arcShieldPosition : weapon.shieldPosition);
  shield->ActivateForShop();
}

void ShopPreviewControl::PreviewAllGroundDefences() {
  const auto& defences = *Logic::Global::GroundDefenceManager::instance;
  for (int slot = 0; slot < defences.GetDefenceSlotCount(); slot++) {
    Transform& place = groundDefenceSlots.at(slot)->transform;
    // The slot is cleared first, or each refresh would add another defence to those already
    // standing there.
    EmptyDefenceSlot(place);
    Ref<GroundDefenceData> defence = defences.Item(defences.GetSelectedDefenceIndex(slot));
    // A slot without a defence, or with one that has no preview prefab, stays empty.
    if (Ref<SceneObject> preview = defence ? defence->ShopPreviewPrefab() : nullptr)
      ObjectPools::WithInit(preview)
          .WithParent(place)
          .WithLocalPosition({0, -2, 0})
          .WithLocalRotation({})
          .GetOrCreate();
  }
}

void ShopPreviewControl::PreviewAllClothes(bool afterEquip, CharacterBodyRegion region) {
  // Places whose weapon has not been spawned are null and are skipped.
  for (const Ref<ShopLoaderSpriteCatapults>& weapon : spawnedWeapons)
    if (weapon) weapon->ResetClothes(afterEquip, region);
}

void ShopPreviewControl::PreviewClothItem(CharacterBodyRegion region, int index) {
  for (const Ref<ShopLoaderSpriteCatapults>& weapon : spawnedWeapons)
    if (weapon) weapon->PreviewPlayerArmor(region, index);
}

void ShopPreviewControl::PreviewAllClothesInTankMode(bool afterEquip, CharacterBodyRegion region) {
  EventManager::TankModePreviewAllClothes(afterEquip, region);
}

void ShopPreviewControl::PreviewClothItemInTankMode(CharacterBodyRegion region, int index) {
  EventManager::TankModePreviewClothItem(region, index);
}

// The overloads form a chain: this one finds the selected spotlight, the next adds its upgrade,
// and the last one shows it.
void ShopPreviewControl::PreviewSpotlight() {
  PreviewSpotlight(DarkModeManager::instance->spotlightData.GetSelectedItem());
}

void ShopPreviewControl::PreviewSpotlight(int index) {
  PreviewSpotlight(index, DarkModeManager::instance->spotlightData.GetItemUpgrade(index));
}

void ShopPreviewControl::PreviewSpotlight(int index, int upgrade) {
  // NoItem travels down the chain and is turned into a cleared spotlight here.
  index == NoItem ? spotlightPreview->ClearSpotlight() : spotlightPreview->SetUpgrade(index, upgrade);
}

// The lamps use the same chain of overloads as the spotlight.
void ShopPreviewControl::PreviewPassiveLight() {
  PreviewPassiveLight(DarkModeManager::instance->passiveLightData.GetSelectedItem());
}

void ShopPreviewControl::PreviewPassiveLight(int index) {
  PreviewPassiveLight(index, DarkModeManager::instance->passiveLightData.GetItemUpgrade(index));
}

void ShopPreviewControl::PreviewPassiveLight(int index, int upgrade) {
  // Even with a lamp chosen, SetUpgrade may leave the stage dark, since it checks the campaign's
  // progress itself.
  index == NoItem ? passiveLightPreview->ClearSpotlight() : passiveLightPreview->SetUpgrade(index, upgrade);
}

void ShopPreviewControl::PreviewTankPlatform(int uid) { PreviewIfThere(PreviewedGarage().Tanks()[uid]); }
void ShopPreviewControl::PreviewTankWeapon(int uid) { PreviewIfThere(PreviewedGarage().Weapons()[uid]); }
void ShopPreviewControl::PreviewTankShield(int uid) { PreviewIfThere(PreviewedGarage().Shields()[uid]); }
