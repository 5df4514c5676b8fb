/*
 * Ties the life of a unit to its crew. Initialization settles who belongs to it, each spawn resets
 * them and refills the count of the living, and each reported death lowers that count until the
 * unit is destroyed.
 */
#include "game/enemies/framework/crew/EnemyCharacter.h"

#include "game/characters/CharacterBase.h"

namespace Logic::Weapon {

void EnemyCharacter::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  // A list that is already filled is kept, so a repeated initialization does not search again.
  if (characters.empty()) characters = GetAllBelow<Character::CharacterBase>();
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& character : characters) character->InitCharacter(*this);
}

void EnemyCharacter::SetWeaponCooldown(float min, float max) {
  MinCooldown = min;
  MaxCooldown = max;
}

void EnemyCharacter::SpawnWeapon() {
  WeaponGeneric::SpawnWeapon();
  for (const auto& character : characters) character->ResetCharacter();
  currentCharacterCount = static_cast<int>(characters.size());
}

void EnemyCharacter::CharacterKilled(Character::CharacterBase&) {
  // With a crew of three, the third death brings the count to 0 and ends the unit. Each death must
  // be reported once, or the unit ends too early.
  if (--currentCharacterCount <= 0) WeaponDestroyed();
}

void EnemyCharacter::WeaponDestroyed() {
  if (isDestroyed) return;
  // Set before the base call, so that a call coming back from in there returns at once.
  isDestroyed = true;
  WeaponGeneric::WeaponDestroyed();
}

}  // namespace Logic::Weapon
