/*
 * Switches him between turning with the launcher and carrying rubbish to the mortar.
 * StartMovingProjectileToMortar begins a carry, PutProjectileInMortar reports it to the weapon and
 * ends it, and DisableAnimation brings back the aiming pose. A forced animation can break in at
 * any point, so isMovingProjectile records what has to be resumed afterwards.
 */
#include "game/characters/operators/eased/EnemyIslandVacuumCleanerCharacter.h"

#include "game/enemies/units/island/EnemyVacuumCleaner.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {

void EnemyIslandVacuumCleanerCharacter::ResetCharacter() {
  EnemyWithSteeringWheel::ResetCharacter();
  isMovingProjectile = false;
  stoneInHands->SetActive(false);
  // The middle of the clip serves as the neutral pose. A controller without this state is left
  // alone.
  if (animatorController->HasState("Attack")) animatorController->Play("Attack", 0, 0.5f);
}

void EnemyIslandVacuumCleanerCharacter::StartMovingProjectileToMortar() {
  animatorController->Play("Recharge");
  animatorController->Set("speed", carryingSpeed);
  isMovingProjectile = true;
}

void EnemyIslandVacuumCleanerCharacter::PutProjectileInMortar() {
  // Another kind of weapon, or none, is not told, but the carry ends all the same.
  if (auto* cleaner = dynamic_cast<Weapon::EnemyVacuumCleaner*>(parentWeapon.Get())) cleaner->OnProjectilePutInMortar();
  isMovingProjectile = false;
}

void EnemyIslandVacuumCleanerCharacter::DisableAnimation() {
  DisableRubbishProjectile();
  animatorController->Play("Attack", 0, 0.5f);
  animatorController->Set("speed", 0);
  // The aim stays ignored for another 0.1 real seconds. If a forced animation is running by then,
  // the flag is left to StopCharacterForcedAnim.
  CallAfter(0.1f, Clock::Real, this, [this] {
    if (!IsPlayingForcedAnim()) isIgnoreAttackRotating = false;
  });
}

void EnemyIslandVacuumCleanerCharacter::StartCharacterEscaping() {
  EnemyWithSteeringWheel::StartCharacterEscaping();
  stoneInHands->SetActive(false);
}

void EnemyIslandVacuumCleanerCharacter::CharacteKilled() {
  EnemyWithSteeringWheel::CharacteKilled();
  stoneInHands->SetActive(false);
}

void EnemyIslandVacuumCleanerCharacter::BeginCharacterForcedAnim(CharacterAnimType type, const std::string& danceName) {
  EnemyWithSteeringWheel::BeginCharacterForcedAnim(type, danceName);
  stoneInHands->SetActive(false);
  // Broken off in a carry, the rubbish shows on the weapon while his hands are empty.
  if (isMovingProjectile) return projectileOnWeapon->SetActive(true);
  // Set after the base call, so that these values stand whatever it has stored.
  OldAnimatorState = Animator::Hash("Attack");
  CurrentAnimationTime = 0;
}

void EnemyIslandVacuumCleanerCharacter::StopCharacterForcedAnim(CharacterAnimType type) {
  EnemyWithSteeringWheel::StopCharacterForcedAnim(type);
  // A dead man gets neither the stone nor the aim back.
  if (isKilled) return;
  if (isMovingProjectile) {
    // The carry goes on with the stone in his hands, and the aim stays ignored if it was.
    stoneInHands->SetActive(true);
    animatorController->Set("speed", carryingSpeed);
  } else {
    isIgnoreAttackRotating = false;
  }
}

}  // namespace Logic::Character
