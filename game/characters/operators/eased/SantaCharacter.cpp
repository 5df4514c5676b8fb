/*
 * Ties Santa to the weapon he sits on: InitCharacter looks up its SantaBoss, which later receives
 * each ThrowPresent. Without one, a throw does nothing. If the parent weapon is a DemoSantaBoss,
 * freezing and escaping are dropped before they reach the base class.
 */
#include "game/characters/operators/eased/SantaCharacter.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/santa/DemoSantaBoss.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

void SantaCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  EnemyWithSteeringWheel::InitCharacter(weapon);
  santaBossControl = weapon.Get<Weapon::SantaBoss>();
}

void SantaCharacter::ResetCharacter() {
  EnemyWithSteeringWheel::ResetCharacter();
  if (!isControlAnimationTime) animatorController->speed = 1;
}

bool SantaCharacter::IsFlyingPast() const { return dynamic_cast<Weapon::DemoSantaBoss*>(parentWeapon.Get()); }

void SantaCharacter::SetFrozen(float duration, bool isSetFrozenMask) {
  if (!IsFlyingPast()) EnemyWithSteeringWheel::SetFrozen(duration, isSetFrozenMask);
}

void SantaCharacter::StartCharacterEscaping() {
  if (!IsFlyingPast()) EnemyWithSteeringWheel::StartCharacterEscaping();
}

void SantaCharacter::ThrowPresent() {
  if (santaBossControl) santaBossControl->ThrowPresent();
}

// Above the view he goes unheard.
void SantaCharacter::CharacteKilled() {
  EnemyWithSteeringWheel::CharacteKilled();
  // At or past the upper edge the two sounds are cut, after the base call so that one begun there
  // is reached too. With an extent of 5, a death at y = 4.9 stays audible and one at y = 5 does
  // not.
  if (transform.Position().y < InfoGameplayController::instance->VerticalExtend()) return;
  SoundsManager::StopSound("PlayerDeath");
  SoundsManager::StopSound("CharacterJump");
}

}  // namespace Logic::Character
