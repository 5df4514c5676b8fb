/*
 * Fells enemies and gates by the time they have been in view. The caller lets the game play for a
 * while and then reports that stretch to Watch, which adds it up for each target and strikes once
 * the patience is reached.
 */
#include "tools/source/director/commands/SureGunner.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "runtime/object/Search.h"
#include "tools/source/player/Lookout.h"

void SureGunner::Watch(float seconds) {
  if (isUnhurt) HardenPlayer();
  for (const Ref<EnemyWeaponController>& enemy : FindAll<EnemyWeaponController>()) {
    if (enemy->weapon->IsDestroyed() || !enemy->IsVisibleOnScreen()) continue;
    // The sum is kept while a target is out of view, so separate glimpses add up. With a patience
    // of 1 and steps of 0.5, the second watch in view fells it.
    if ((secondsInView[enemy->Id()] += seconds) >= patience) Shoot(*enemy);
  }
  // Gates count as in view once they are left of the screen's right edge; the order of the
  // conditions keeps their time from running earlier.
  for (const Ref<TankModeGroundTrap>& gate : AutoPlay::Lookout::Gates())
    if (gate->transform.Position().x < InfoGameplayController::instance->HorizontalExtendRight() &&
        (secondsInView[gate->Id()] += seconds) >= patience)
      gate->OnHitOutside(1e6f);
}

void SureGunner::HardenPlayer() {
  WeaponController& player = *InfoGameplayController::instance->playerWeaponController;
  player.weapon->IsInvulnerability = true;
  for (const Ref<WeaponPart>& part : player.GetAllBelow<WeaponPart>()) part->isInvulnerability = true;
  for (const auto& man : player.GetAllBelow<Logic::Character::CharacterBase>()) man->IsInvulnerability = true;
}

void SureGunner::Shoot(EnemyWeaponController& enemy) {
  for (const Ref<WeaponPart>& part : enemy.object.GetAllBelow<WeaponPart>())
    if (part && part->isCriticalPart) part->PartHit(nullptr, 1e6f, true, false);
  // If breaking the critical parts was not enough, or there were none, the weapon is destroyed
  // directly.
  if (!enemy.weapon->IsDestroyed()) enemy.weapon->WeaponDestroyed();
}
