/*
 * Ties the shield of a ground enemy to the reload of its covered machinegun. When the gun starts
 * to recharge the shield drops, and when its cover is ready to open the shield rises again, with
 * the character pulling a lever each time. Once the launcher or all covers are destroyed,
 * PartDestroyed cuts this tie and the shield runs on its own recharge. SpawnWeapon restores the
 * tie for the next life.
 */
#include "game/enemies/units/ground/EnemyGroundTurtle.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/enemies/modules/cannons/UniversalWeaponMachinegunCover.h"
#include "game/enemies/modules/defences/UniversalShieldSliderCover.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void EnemyGroundTurtle::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  universalShield = GetBelow<UniversalWeapon::UniversalShieldSliderCover>();
  machinegunCover = GetBelow<UniversalWeapon::UniversalWeaponMachinegunCover>();
  if (universalShield && universalShield->shield)
    universalShield->shield->InitShield(controller);
  else
    Dev::Logger::LogError("[Enemy turtle] Shield not found!");
}

// It may have lost its gun in its last life.
void EnemyGroundTurtle::SpawnWeapon() {
  if (universalShield) universalShield->isIndependent = false;
  isAlreadyRecharging = false;
  GroundWeaponGeneric::SpawnWeapon();
}

void EnemyGroundTurtle::StartWeaponMoving(float movePosition, float speedMultiplier) {
  // The draw is a distance from the right edge of the view: with the edge at 15, a draw of 9 gives
  // x = 6.
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendRight() -
                         Random::Shared().Range(9.0f, movingOffsetFromLeftSide));
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
  SetLever("EnableSmallLever", true);
}

void EnemyGroundTurtle::StopWeaponMoving() {
  GroundWeaponGeneric::StopWeaponMoving();
  ForceStopMoving();
}

void EnemyGroundTurtle::OnArrivedToDestination() { SetLever("EnableSmallLever", false); }

void EnemyGroundTurtle::OnWeaponRechargeStarted(UniversalWeaponBase& weapon, float, bool) {
  // Only the first recharge report counts until the cover is ready to open. The weapon is compared
  // first, so another module's report does not set the flag.
  if (&weapon != machinegunCover.Get() || std::exchange(isAlreadyRecharging, true)) return;
  SetLever("TriggerBigLever", true);
  if (universalShield) universalShield->DeactivateShield();
}

void EnemyGroundTurtle::OnWeaponCoverReadyToOpen(UniversalWeaponBase& weapon) {
  if (&weapon != machinegunCover.Get()) return;
  isAlreadyRecharging = false;
  SetLever("TriggerBigLever", true);
  if (universalShield) universalShield->ActivateShield();
}

void EnemyGroundTurtle::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // isIndependent makes the switch happen once in a life; without it each later lost part would
  // drop the shield and restart its recharge.
  if (isDestroyed || !universalShield || universalShield->isIndependent) return;
  if (!machinegunCover->launcher->Get<WeaponPart>()->IsDestroyed() && !machinegunCover->IsAllCoversDestroyed()) return;
  machinegunCover->CloseCovers();
  universalShield->isIndependent = true;
  universalShield->DeactivateShield();
  universalShield->StartWeaponRecharge(false);
}

int EnemyGroundTurtle::ChargesLeft() const {
  // A maximum of 5 with a current count of 2 leaves 3.
  return universalShield->shield->maxHitCount - universalShield->shield->CurrentHitCount();
}

void EnemyGroundTurtle::SetLever(std::string_view lever, bool isPulled) const {
  // A turtle without a character or an animator still works its shield; just the lever is skipped.
  if (weaponCharacters.empty()) return;
  if (Ref<Animator> animator = weaponCharacters.front()->AnimatorController()) animator->Set(lever, isPulled);
}

}  // namespace Logic::Weapon
