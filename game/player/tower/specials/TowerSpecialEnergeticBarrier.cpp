/*
 * Raises a shield for as long as the slot is open and scales a bar to its health. Starting fills
 * the bar and activates the shield; stopping deactivates it. Health changes reach the bar through
 * OnShieldChangeHealth, and an event tells when the shield has gone down.
 */
#include "game/player/tower/specials/TowerSpecialEnergeticBarrier.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void TowerSpecialEnergeticBarrier::OnEnabled() {
  TowerSpecialControlBase::OnEnabled();
  EventManager::shieldDisabled.Add(this, &Self::OnShieldDisabled);
}

void TowerSpecialEnergeticBarrier::OnDisabled() {
  TowerSpecialControlBase::OnDisabled();
  EventManager::shieldDisabled.Remove(this, &Self::OnShieldDisabled);
}

void TowerSpecialEnergeticBarrier::InitializeWeaponControl(Logic::Towers::TowerSpecialWeapon& weapon) {
  // The shield's own value is stored once, so repeated setups do not multiply it again. With 100
  // and a multiplier of 1.5, each setup gives 150, where a second one would otherwise give 225.
  if (!ownShieldHP) ownShieldHP = protectionShield->maxHP;
  protectionShield->maxHP = *ownShieldHP * weapon.WeaponData->GetWeaponHpMultiplierPerLevel(weapon.WeaponUpgrade);
  TowerSpecialControlBase::InitializeWeaponControl(weapon);
  protectionShield->InitShield(*weapon.parentTower->playerWeapon);
}

void TowerSpecialEnergeticBarrier::StartWeaponShooting() {
  FillIndicator(1, 1);
  SoundsManager::PlaySound("GreenShield_Enabling");
  protectionShield->Activate(false);
  TowerSpecialControlBase::StartWeaponShooting();
}

void TowerSpecialEnergeticBarrier::StopWeaponShooting() {
  protectionShield->Deactivate();
  TowerSpecialControlBase::StopWeaponShooting();
}

void TowerSpecialEnergeticBarrier::FillIndicator(float actual, float max) {
  Transform& bar = shieldHealthIndicator->transform;
  // Health of 30 out of 120 gives a height of 0.47, and negative health is drawn as zero.
  bar.SetLocalScale({bar.LocalScale().x, std::max(0.0f, actual / max * indicatorRangeValue), 1});
}

void TowerSpecialEnergeticBarrier::OnShieldDisabled(Ref<Logic::Shield::ShieldBase> shield) {
  // The event also comes for other shields, and one that goes down with health left is not taken
  // as broken.
  if (shield->Get<Logic::Shield::EnergeticTowerShield>() && protectionShield->currentHP <= 0) StopWeaponShooting();
}
