/*
 * Sets off a tower's special weapon by raising an event with the slot's index, and times its use
 * and its recharge on one overlay. ActivateSlot starts UseTimer, whose end leads through
 * DeactivateSlot to RechargeTimer and at last to ReenableButton; both routines share one timer
 * handle, so stopping it halts whichever phase is running. Events from the level cut across this:
 * a destroyed weapon or an ended game greys the button and blocks taps, and a repair or a continue
 * makes it ready at once.
 */
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/TowerData.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/level/slots/ControlHints.h"
#include "game/ui/level/slots/ControlTimer.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Tween.h"

void LevelScene_TowerSpecialControlSlot::OnCreated() {
  // Only the first slot registers, so that another one can't replace it there.
  if (slotIndex == 0 && InfoGameplayController::instance) InfoGameplayController::instance->specialWeaponButton = this;
  EventManager::destroyTowerSpecial.Add(this, &Self::WeaponDestroyed);
  EventManager::repairedTowerSpecial.Add(this, &Self::WeaponrepairedHandler);
  EventManager::gameEnded.Add(this, &Self::EndGame);
  EventManager::continueLevel.Add(this, &Self::ContinueGame);
  EventManager::continueSingle.Add(this, &Self::ContinueGame);
  EventManager::shieldDisabled.Add(this, &Self::TowerShieldDisabled);
}

void LevelScene_TowerSpecialControlSlot::OnDestroyed() {
  EventManager::destroyTowerSpecial.Remove(this, &Self::WeaponDestroyed);
  EventManager::repairedTowerSpecial.Remove(this, &Self::WeaponrepairedHandler);
  EventManager::gameEnded.Remove(this, &Self::EndGame);
  EventManager::continueLevel.Remove(this, &Self::ContinueGame);
  EventManager::continueSingle.Remove(this, &Self::ContinueGame);
  EventManager::shieldDisabled.Remove(this, &Self::TowerShieldDisabled);
}

void LevelScene_TowerSpecialControlSlot::InitializeSlot() {
  Ref<TowerSpecialWeaponData> weapon = MountedWeapon();
  if (!weapon) return DisableSlot();
  shieldImage->sprite = weapon->slotSprite;
  activeTime = weapon->activeTime;
  rechargeTime = weapon->rechargeTime;
  ReenableButton();
}

// Null means that the slot has nothing to offer, on which InitializeSlot hides the button.
Ref<TowerSpecialWeaponData> LevelScene_TowerSpecialControlSlot::MountedWeapon() const {
  Ref<Logic::Global::PlayerTowerManager> towers = Logic::Global::PlayerTowerManager::instance;
  if (!towers) return nullptr;
  if (InitController::UseBonusLevelOverridedSettings()) {
    Ref<BonusLevelData> level = InitController::instance->LoadBonusLevelData();
    // The slot count is checked before the lookup, since the tower may have fewer slots than there
    // are buttons: with one slot, the button of index 1 stops here.
    if (!level || !level->spawnedTower || slotIndex >= level->spawnedTower->GetSpecialSlotCount()) return nullptr;
    Ref<TowerSpecialWeaponData> named = level->towerSpecialSlots.at(slotIndex);
    if (!named || named->type == TowerSpecialWeaponType::None) return nullptr;
    // The level's record only names the type; sprite and times come from the manager's data for
    // it.
    return towers->specialTowerWeapons->GetDataScriptableByType(named->type);
  }
  if (slotIndex >= towers->GetCurrentTowerSpecialSlotCount()) return nullptr;
  int equipped = towers->GetSpecialSlotEquipedWeapon(towers->GetSelectedTower(), slotIndex);
  return equipped == NoItem ? nullptr : towers->specialTowerWeapons->playerTowerSpecialWeapons.at(equipped);
}

void LevelScene_TowerSpecialControlSlot::ActivateSlot() {
  // isActive stays set through the recharge, so one check refuses taps in both phases.
  if (isActive || isDestroyed || isGameEnded) return;
  isActive = true;
  fillImage->SetEnabled(true);
  fillImage->fill = 1;
  EventManager::activateTowerSpecial(slotIndex);
  timer = StartRoutine(UseTimer());
  if (ControlHints::NoteUseByKey(ControlHints::towerSpecialKey, Name())) ControlHints::HideFingerOver(Name());
}

Routine LevelScene_TowerSpecialControlSlot::UseTimer() {
  co_await ControlTimer::Sweep(fillImage, -1, activeTime);
  DeactivateSlot();
}

// Lowering a barrier is told as a disabled shield, which may lead here again: only one recharge may run.
void LevelScene_TowerSpecialControlSlot::DeactivateSlot() {
  // Raised before the stop, so that a recharge begun by a nested call is already in timer and gets
  // stopped below.
  EventManager::deactivateTowerSpecial(slotIndex);
  timer.Stop();
  fillImage->fill = 0;
  timer = StartRoutine(RechargeTimer());
}

Routine LevelScene_TowerSpecialControlSlot::RechargeTimer() {
  // Sweep asks for this in each frame, so a changed multiplier acts on the rest of a running
  // recharge. With a rechargeTime of 20 and half the fill done, a factor dropping from 1 to 0.5
  // leaves 5 seconds instead of 10. A factor of 0 counts as 1, or the recharge would end in one
  // frame.
  std::function<float()> seconds = [this] {
    float factor = CooldownMultipliers.Multiplier();
    return rechargeTime * (factor == 0 ? 1 : factor);
  };
  co_await ControlTimer::Sweep(fillImage, 1, seconds);
  ReenableButton();
}

void LevelScene_TowerSpecialControlSlot::ReenableButton() {
  fillImage->SetEnabled(false);
  isActive = false;
  timer = {};
}

void LevelScene_TowerSpecialControlSlot::GreyOut() {
  timer.Stop();
  fillImage->fill = 0;
  shieldImage->color = {0.5f, 0.5f, 0.5f, 1};
}

// One that falls with the whole tower is not worth a report.
void LevelScene_TowerSpecialControlSlot::WeaponDestroyed(int weaponIndex) {
  if (weaponIndex != slotIndex) return;
  GreyOut();
  isDestroyed = true;
  // Half a second of real time lets a gameEnded that follows the loss set isGameEnded first.
  CallAfter(0.5f, Clock::Real, this, [this] {
    if (isGameEnded) return;
    GameMessages::SpecialWeaponGameplay(slotIndex, "Destroyed");
    Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::SpecialWeaponGameplay(slotIndex, "Destroyed");
  });
}

void LevelScene_TowerSpecialControlSlot::WeaponrepairedHandler(int weaponIndex) {
  if (weaponIndex != slotIndex) return;
  ContinueGame();
  fillImage->fill = 0;
}

void LevelScene_TowerSpecialControlSlot::EndGame(bool) {
  GreyOut();
  isGameEnded = true;
}

// A siege doesn't end with its player's fall: the timer of the lost weapon would cut the new one's time short.
void LevelScene_TowerSpecialControlSlot::ContinueGame() {
  timer.Stop();
  ReenableButton();
  isGameEnded = isDestroyed = false;
  shieldImage->color = {1, 1, 1, 1};
}

void LevelScene_TowerSpecialControlSlot::TowerShieldDisabled(Ref<Logic::Shield::ShieldBase> shield) {
  auto* barrier = dynamic_cast<Logic::Shield::EnergeticTowerShield*>(shield.Get());
  // A barrier lowered with hit points left is ignored, since the end of UseTimer already leads to
  // the recharge; one at 0 has to end its use early.
  if (barrier && barrier->currentHP <= 0 && object.IsActive()) DeactivateSlot();
}
