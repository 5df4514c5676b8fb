/*
 * Plays a defence trap's damage sounds when a weapon part hits it, and switches off its player
 * detector when the trap is destroyed.
 */
#include "game/modes/tank/traps/defences/TankModeDefenceTrap.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/colliders/Collider.h"

void TankModeDefenceTrap::OnWeaponPartHitTrap(WeaponPart& part) {
  // Hits by the AI's own parts are heard only if the model has hasEnemyDamage.
  if (BasicModel()->hasEnemyDamage || part.GetWeaponSide() != GameSide::AI) TryPlayDamageSFx();
}

void TankModeDefenceTrap::TryPlayDamageSFx() {
  if (!CurrentModel()) return;
  SoundsManager::PlaySound(CurrentModel()->damageSfx);
  SoundsManager::PlaySound(CurrentModel()->damageSfx_2);
}

void TankModeDefenceTrap::OnTrapDestroyed() {
  if (isDestroyed) return;
  if (playerDetector) playerDetector->object.SetActive(false);
  TankModeTrapBase::OnTrapDestroyed();
}
