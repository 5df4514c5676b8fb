/*
 * Sets up the body of a special weapon from its data and upgrade, and passes hits, loss and repair
 * on to its slot. Both ways of setting up end in InitBonusSpecialWeapon, which may run again on a
 * standing weapon. Loss and repair are announced as global events that carry the slot index, and
 * the slot's controller answers the loss by closing its gates.
 */
#include "game/player/tower/specials/TowerSpecialWeapon.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"
#include "game/player/tower/specials/TowerSpecialWeaponController.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Towers {

void TowerSpecialWeaponAnimationLoader::SetAnimationSprites(const SpriteSheet& sprites) {
  // The sheet is read in the order of renderersList: a start of 4 and three renderers take sprites
  // 4, 5 and 6.
  int index = animationStartIndex;
  for (const Ref<SpriteRenderer>& look : renderersList) {
    if (index >= sprites.Count()) Log::Error("There is no sprite for animation at index " + std::to_string(index));
    look->sprite = sprites[index++];
  }
}

// The player's own is set up like a lent one, from his record and his upgrade.
void TowerSpecialWeapon::InitSpecialWeapon(TowerSpecialWeaponController& control, int slot, Tower& tower) {
  const Global::PlayerTowerManager& towers = *Global::PlayerTowerManager::instance;
  const Global::SpecialTowerWeaponsManager& owned = *towers.specialTowerWeapons;
  int index = towers.GetSpecialSlotEquipedWeapon(towers.GetSelectedTower(), slot);
  // This call is virtual, so a weapon with an indicator also resets its lamp here.
  InitBonusSpecialWeapon(control, slot, tower, owned.playerTowerSpecialWeapons.at(index),
                         owned.GetWeaponUpgrade(index));
}

void TowerSpecialWeapon::InitBonusSpecialWeapon(TowerSpecialWeaponController& control, int slot, Tower& tower,
                                                Ref<TowerSpecialWeaponData> data, int upgrade) {
  WeaponUpgrade = upgrade;
  WeaponData = data;
  controller = control;
  specialSlotIndex = slot;
  // The fields above are filled before the control is initialised, because it receives this weapon
  // and may read them.
  TakePost(tower);
  weaponControl->InitializeWeaponControl(*this);
  weaponControl->SetupUsedProjectiles(data->usedProjectiles);
  weaponControl->SetShootSettings(data->GetWeaponAccuracyValue(upgrade), data->GetWeaponSpeedMultiplier(upgrade));
  // The maximum grows too, or a repair would take the upgrade's health away. A standing weapon may be set up anew.
  if (!ownHP) ownHP = maxWeaponHP;
  // Always counted from ownHP, so upgrades do not pile up: 100 with a multiplier of 1.2 gives 120,
  // and a later 1.5 gives 150, not 180. Setting up anew also fills the health.
  weaponHP = maxWeaponHP = *ownHP * data->GetWeaponHpMultiplierPerLevel(upgrade);
  SpriteSheet full = data->GetWeaponSpriteAtlas(upgrade);
  for (const Ref<TowerWeaponPart>& part : parts) part->ShowSprites(full, data->GetWeaponDestroyedSpriteAtlas(upgrade));
  if (animationLoader) animationLoader->SetAnimationSprites(full);
  // Removed first, or a second set-up would announce each repair twice.
  Repaired.Remove(this, &TowerSpecialWeapon::RepairedHandler);
  Repaired.Add(this, &TowerSpecialWeapon::RepairedHandler);
}

void TowerSpecialWeapon::StartShooting() {
  weaponControl->StartWeaponShooting();
  IsActive = true;
}

void TowerSpecialWeapon::StopShooting() {
  weaponControl->StopWeaponShooting();
  IsActive = false;
}

void TowerSpecialWeapon::WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) {
  // A penetrating hit ignores both the shield and the gates. Any other must be let through by the
  // controller.
  if (isPenetration || controller->CanGetDamage()) TowerWeapon::WeaponHit(hitForce, isPenetration, source);
}

void TowerSpecialWeapon::WeaponDestroyed() {
  // Further hits on a dead weapon must not repeat the sound, the event and the break.
  if (isKilled) return;
  StopShooting();
  SoundsManager::PlaySound("WoodBroke", {.maxAmountOnScene = 3});
  isKilled = true;
  EventManager::destroyTowerSpecial(specialSlotIndex);
  BreakApart();
}

void TowerSpecialWeapon::RepairedHandler(RapairedEventArgs) { EventManager::repairedTowerSpecial(specialSlotIndex); }

void TowerSpecialWeaponWithIndicator::InitBonusSpecialWeapon(TowerSpecialWeaponController& control, int slot,
                                                             Tower& tower, Ref<TowerSpecialWeaponData> data,
                                                             int upgrade) {
  TowerSpecialWeapon::InitBonusSpecialWeapon(control, slot, tower, data, upgrade);
  // The start of the gradient stands for full health, which the set-up has just given.
  healthIndicator->color = healthColorGradient.At(0);
}

void TowerSpecialWeaponWithIndicator::WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) {
  TowerSpecialWeapon::WeaponHit(hitForce, isPenetration, source);
  ShowHealth();
}

void TowerSpecialWeaponWithIndicator::ShowHealth() {
  // The gradient runs from whole to lost: 30 of 120 health reads it at 0.75. The clamp keeps
  // health below zero at 1.
  healthIndicator->color = healthColorGradient.At(1 - Clamp01(weaponHP / maxWeaponHP));
}

}  // namespace Logic::Towers
