/*
 * Runs the life of a self-firing weapon: Initialize builds the launcher and, outside the shop, the
 * state machine, then starts the fight. Each finished state leads to the next through
 * OnStateFinished. SetEnabled is the one switch for fighting, used by the boss events and by
 * Retire.
 */
#include "game/modes/tank/subweapons/AutomaticWeapon.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"

namespace AutomaticWeapons {

void AutomaticWeapon::Initialize(int dataUid, int slot) {
  dataUId = dataUid;
  slotUid = slot;
  InitializeLauncher();
  if (!IsActiveScene(SceneIndex::ShopScene)) {
    InitializeStateMachine();
    stateMachine->StateInternalExit.Add(this, &AutomaticWeapon::OnStateFinished);
    // A machine that can't go on retires the weapon for good, so the end of a boss entrance
    // doesn't restart it.
    stateMachine->Stalled.Add(this, &AutomaticWeapon::Retire);
    SetEnabled(true);
  }
  AttachLauncherToParent();
  // Set before the event, so that listeners already find IsInitialized true.
  initialized = true;
  Initialied();
}

void AutomaticWeapon::SetEnabled(bool value) {
  // Without a machine, as in the shop, nothing changes, not even the flag. Otherwise the exchange
  // stores the new value and a repeated one ends here, so EnablingChanged fires only on real
  // changes.
  if (!stateMachine || std::exchange(isFighting, value) == value) return;
  if (!value)
    stateMachine->Pause();
  else if (stateMachine->IsLaunched())
    stateMachine->Resume();
  else
    stateMachine->Launch();
  EnablingChanged(value);
}

void AutomaticWeapon::Retire() {
  // Comes first, so that whoever hears EnablingChanged already sees a retired weapon that
  // OnBossShown will leave off.
  isRetired = true;
  SetEnabled(false);
}

void AutomaticWeapon::OnBossShown(int) {
  if (!isRetired) SetEnabled(true);
}

void AutomaticWeapon::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS, this, &AutomaticWeapon::OnBeforeBoss);
  EventManager::bossHideffect.Add(this, &AutomaticWeapon::OnBossShown);
}

// It goes inactive only with the hull that carries it, and is lost with that.
void AutomaticWeapon::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS, this, &AutomaticWeapon::OnBeforeBoss);
  EventManager::bossHideffect.Remove(this, &AutomaticWeapon::OnBossShown);
  if (stateMachine) stateMachine->StateInternalExit.Remove(this, &AutomaticWeapon::OnStateFinished);
}

}  // namespace AutomaticWeapons
