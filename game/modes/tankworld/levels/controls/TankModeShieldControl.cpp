/*
 * Puts the shield chosen in the garage on the player's tank, switched off, and fills its slot with
 * the active and recharge times of its upgrade. Without a chosen shield, or without a template for
 * it, the slot is hidden and nothing is mounted. While enabled it listens for the end of the game,
 * won or lost, to remove the shield and hide the slot.
 */
#include "game/modes/tankworld/levels/controls/TankModeShieldControl.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

void TankModeShieldControl::OnEnabled() { EventManager::gameEnded.Add(this, &Self::GameEndedHandler); }

void TankModeShieldControl::OnDisabled() { EventManager::gameEnded.Remove(this, &Self::GameEndedHandler); }

Ref<TankModeShieldData> TankModeShieldControl::ChosenShield() {
  auto shield = TankModeManager::TankModel().CurrentShield();
  return shield ? TankModeManager::ShieldsDataContainer()[shield->Uid()] : nullptr;
}

void TankModeShieldControl::PrepareShields(Ref<WeaponController> currentPlayer) {
  Ref<TankModeShieldData> data = ChosenShield();
  Ref<SceneObject> pattern = data ? data->Template() : nullptr;
  if (!pattern) return ShowSlot(false);

  // CurrentShield is there at this point, since ChosenShield has just found data for it.
  int upgrade = TankModeManager::TankModel().CurrentShield()->Upgrade();
  if (Slot())
    Slot()->InitSlot(this, data->shieldSprite(), data->GetActiveTime(upgrade), data->GetRechargeTime(upgrade));
  ShowSlot(true);

  currentPlayerShield = Mount(*currentPlayer, pattern, data->shieldType);
  currentPlayerShield->InitShield(*currentPlayer, data->Uid(), upgrade, data);
  // Follows InitShield, so the tank starts with a shield that is set up but off.
  currentPlayerShield->Deactivate();
  canActivateShield = true;
}

void TankModeShieldControl::ShowSlot(bool shown) {
  if (Slot()) Slot()->object.SetActive(shown);
}

void TankModeShieldControl::GameEndedHandler(bool) {
  if (currentPlayerShield) {
    // The shield is told first, while its object still exists.
    currentPlayerShield->WeaponDestroyed();
    Destroy(Ref<SceneObject>(currentPlayerShield->object));
  }
  ShowSlot(false);
}
