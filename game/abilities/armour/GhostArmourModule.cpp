/*
 * Makes the wearer's weapon a ghost for a while when danger comes, then waits for the recharge.
 * OnFrame looks for enemy shots within the radius, while laser hits arrive as events; both end in
 * Trigger. Recharging keeps the two flags that tell a running effect from the wait after it.
 */
#include "game/abilities/armour/GhostArmourModule.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/Ghost.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"

void GhostArmourModule::OnEnabled() {
  EventManager::towerDestroy.Add(this, &Self::EndGhost);
  EventManager::AddListener(GameEventType::ON_WEAPONPART_LAZER_HIT, this, &Self::OnLaserHit);
}

// The recharge ends with its object, so it must not be waited for.
void GhostArmourModule::OnDisabled() {
  EventManager::towerDestroy.Remove(this, &Self::EndGhost);
  EventManager::RemoveListener(GameEventType::ON_WEAPONPART_LAZER_HIT, this, &Self::OnLaserHit);
  EndGhost();
  StopRoutines();
  isGhostEffectActiv = false;
}

void GhostArmourModule::OnFrame() {
  if (isGhostEffectActiv || !InfoGameplayController::instance) return;
  auto isNear = [this](const Ref<Logic::Projectile::BaseProjectile>& shot) {
    return shot && Distance(transform.Position(), shot->transform.Position()) <= radius;
  };
  if (std::ranges::any_of(InfoGameplayController::instance->enemysProjectiles, isNear)) Trigger();
}

void GhostArmourModule::Trigger() {
  // Checked here again, because a laser hit comes straight here without passing OnFrame.
  if (isGhostEffectActiv || IsCharacterFrozen()) return;
  EffectManager::SetGhostEffect(parentObject, duration);
  StartRoutine(Recharging());
}

Routine GhostArmourModule::Recharging() {
  // With a duration of 3 and a recharge of 10, isHaunting holds for 3 seconds and
  // isGhostEffectActiv for 13.
  isGhostEffectActiv = isHaunting = true;
  co_await Seconds(duration);
  isHaunting = false;
  co_await Seconds(recharge);
  isGhostEffectActiv = false;
}

void GhostArmourModule::EndGhost() {
  // The exchange lets only the first call end the effect; during the recharge there is nothing
  // left to end.
  if (!std::exchange(isHaunting, false)) return;
  if (EffectManager::instance) EffectManager::StopGhostEffect();
  Ghost::End(parentObject);
}
