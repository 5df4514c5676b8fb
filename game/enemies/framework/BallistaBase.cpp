/*
 * Keeps count of a unit's crew and destroys the unit with its last member. The count starts afresh
 * at each spawn.
 */
#include "game/enemies/framework/BallistaBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/PartReactions.h"

namespace Logic::Weapon::Ballista {

void BallistaBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                    ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (weaponCharacters.empty()) weaponCharacters = GetAllBelow<Character::CharacterBase>();
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
}

void BallistaBase::SpawnWeapon() {
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  currentWeaponCharacters = static_cast<int>(weaponCharacters.size());
  canShoot = true;
  WeaponGeneric::SpawnWeapon();
}

// An archer only stands beside the launcher.
void BallistaBase::CharacterKilled(Character::CharacterBase& character) {
  // Deaths after the unit's own, or beyond the count, change nothing.
  if (isDestroyed || currentWeaponCharacters < 1) return;
  // With an archer and one other, the archer's death leaves 1 and the launcher working. The
  // other's death stops it and, at 0, ends the unit.
  if (!PartReactions::IsKindOf(character, {"Single_Archer"})) canShoot = false;
  if (--currentWeaponCharacters == 0) WeaponDestroyed();
}

}  // namespace Logic::Weapon::Ballista
