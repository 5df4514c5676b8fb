/*
 * Places a special weapon in its slot and ties its shooting to the gates in front of it. Events
 * with a slot index open or close the gates, and each controller drops those meant for another
 * slot. Opening is a routine that waits for the gates before the weapon starts, while closing
 * stops the weapon at once. Shield events keep the flag that CanGetDamage reads when the weapon is
 * hit.
 */
#include "game/player/tower/specials/TowerSpecialWeaponController.h"

#include "game/abilities/shields/ShieldCover.h"
#include "game/core/events/EventManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/specials/TowerGateJoint.h"
#include "game/player/tower/specials/TowerSpecialEnergeticBarrier.h"

namespace Logic::Towers {

void TowerSpecialWeaponController::OnEnabled() {
  EventManager::activateTowerSpecial.Add(this, &Self::OpenGate);
  EventManager::deactivateTowerSpecial.Add(this, &Self::CloseGate);
  // A lost weapon shuts its gates the same way as one that is put to sleep.
  EventManager::destroyTowerSpecial.Add(this, &Self::CloseGate);
  Global::SpecialTowerWeaponsManager::downgraded.Add(this, &Self::OnDowngraded);
  EventManager::shieldEnabled.Add(this, &Self::OnShieldEnabled);
  EventManager::shieldDisabled.Add(this, &Self::OnShieldDisabled);
  if (weaponGates.mainPart) weaponGates.mainPart->Repaired.Add(this, &Self::OnMainGatePartRepaired);
}

// Must mirror OnEnabled line by line, or an event would still call a disabled slot.
void TowerSpecialWeaponController::OnDisabled() {
  EventManager::activateTowerSpecial.Remove(this, &Self::OpenGate);
  EventManager::deactivateTowerSpecial.Remove(this, &Self::CloseGate);
  EventManager::destroyTowerSpecial.Remove(this, &Self::CloseGate);
  Global::SpecialTowerWeaponsManager::downgraded.Remove(this, &Self::OnDowngraded);
  EventManager::shieldEnabled.Remove(this, &Self::OnShieldEnabled);
  EventManager::shieldDisabled.Remove(this, &Self::OnShieldDisabled);
  if (weaponGates.mainPart) weaponGates.mainPart->Repaired.Remove(this, &Self::OnMainGatePartRepaired);
}

void TowerSpecialWeaponController::SpawnCurrentWeapon(int slotIndex, Tower& tower) {
  // The prefab is looked up by the slot's own index and the record by slotIndex, so the two have
  // to agree. An empty slot places nothing, yet its gates are still reset.
  if (Place(Global::PlayerTowerManager::instance->GetSpecialWeaponPrefabForSlot(specialWeaponSlotIndex))) {
    relatedWeapon->InitSpecialWeapon(*this, slotIndex, tower);
    relatedWeapon->Repaired.Add(this, &Self::RepairedHandler);
    GameMessages::SpecialWeaponGameplay(slotIndex, "Spawned");
  }
  weaponGates.ResetGatesState();
}

void TowerSpecialWeaponController::SpawnBonusLevelWeapon(int slotIndex, Tower& tower, Ref<TowerSpecialWeaponData> data,
                                                         int upgrade) {
  // Upgrades count from zero: with 5 levels, a request for 7 becomes 4.
  if (data && Place(data->GetWeaponPrefab()))
    relatedWeapon->InitBonusSpecialWeapon(*this, slotIndex, tower, data,
                                          std::clamp(upgrade, 0, data->GetMaxUpgradeLevel() - 1));
  weaponGates.ResetGatesState();
}

bool TowerSpecialWeaponController::Place(Ref<SceneObject> pattern) {
  if (!pattern) return false;
  relatedWeapon =
      Copy(pattern, specialWeaponSlotPosition->Position(), {}, specialWeaponSlotPosition)->Get<TowerSpecialWeapon>();
  return true;
}

void TowerSpecialWeaponController::CancelWeaponPreview(int slotIndex, Tower& tower) {
  // The reference is emptied along with the destruction, so that if the slot has nothing to place,
  // relatedWeapon stays null rather than pointing at the destroyed preview.
  if (relatedWeapon) Destroy(Ref(std::exchange(relatedWeapon, nullptr)->object));
  SpawnCurrentWeapon(slotIndex, tower);
}

void TowerSpecialWeaponController::OnDowngraded() {
  Ref<Tower> tower = GetAbove<Tower>();
  // Only the first slot of the tower sets its weapon up again, which is why index 0 is passed.
  if (relatedWeapon && tower && tower->specialWeaponSlots.front().Get() == this)
    relatedWeapon->InitSpecialWeapon(*this, 0, *tower);
}

void TowerSpecialWeaponController::OpenGate(int index) {
  if (index != specialWeaponSlotIndex || !relatedWeapon) return;
  // A repeated press drops the earlier wait, so that only one routine is left to start the weapon.
  opening.Stop();
  opening = StartRoutine(StartOnceOpen());
}

Routine TowerSpecialWeaponController::StartOnceOpen() {
  weaponGates.OpenGate();
  // Shooting waits for the gates to report that they are open, not merely for the order to open.
  co_await Until([this] { return weaponGates.CheckGateOpened(); });
  relatedWeapon->StartShooting();
}

void TowerSpecialWeaponController::CloseGate(int index) {
  if (index != specialWeaponSlotIndex || !relatedWeapon) return;
  relatedWeapon->StopShooting();
  weaponGates.CloseGate();
  // If the gates were still opening, the waiting routine must die here, or it could start the
  // weapon after the slot was closed.
  opening.Stop();
}

void TowerSpecialWeaponController::OnMainGatePartRepaired(TowerPart::RepairedEventArgs) { StartRoutine(RehangGate()); }

// The lock is off meanwhile, or it would take the mended hinge for one that has just arrived.
Routine TowerSpecialWeaponController::RehangGate() {
  Ref<TowerGateJoint> lock = weaponGates.mainPart->Get<TowerGateJoint>();
  if (lock) lock->SetEnabled(false);
  co_await NextFrame();
  // The mended gate is sent back to the state it had, since IsOpen outlives the damage.
  weaponGates.IsOpen ? weaponGates.OpenGate() : weaponGates.CloseGate();
  co_await NextFrame(2);
  if (lock) lock->SetEnabled(true);
}

void TowerSpecialWeaponController::OnShieldEnabled(Ref<Shield::ShieldBase> shield) {
  if (Shield::Cover::ForCrew(*shield, GameSide::Player1)) isInvulnerability = true;
}

void TowerSpecialWeaponController::OnShieldDisabled(Ref<Shield::ShieldBase> shield) {
  // Another shield may still cover the crew, so the flag falls only when none of that kind is
  // left.
  if (Shield::Cover::ForCrew(*shield, GameSide::Player1))
    isInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForCrew, GameSide::Player1);
}

bool TowerSpecialWeaponController::IsBarrierActive() const {
  // The order of the checks matters: an empty slot has no weaponControl to ask.
  return relatedWeapon && relatedWeapon->IsActive && relatedWeapon->weaponControl->Get<TowerSpecialEnergeticBarrier>();
}

}  // namespace Logic::Towers
