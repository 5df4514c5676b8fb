/*
 * Provides the crew handling that units share: gathering and binding the men, resetting them for a
 * new life, and asking whether all are dead.
 */
#include "game/enemies/framework/ICharacterInWeapon.h"

#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/WeaponGeneric.h"

using Logic::Character::CharacterBase;

void ICharacterInWeapon::InitCrew(Logic::Weapon::WeaponGeneric& unit) {
  // A crew already listed is kept; the search fills an empty list only.
  if (weaponCharacters.empty()) weaponCharacters = unit.GetAllBelow<CharacterBase>();
  for (const Ref<CharacterBase>& character : weaponCharacters) character->InitCharacter(unit);
}

void ICharacterInWeapon::ResetCrew() {
  for (const Ref<CharacterBase>& character : weaponCharacters) character->ResetCharacter();
}

bool ICharacterInWeapon::IsCrewKilled() const {
  // An empty crew counts as killed, since all_of is true for an empty range.
  return std::all_of(weaponCharacters.begin(), weaponCharacters.end(),
                     [](const auto& character) { return character->IsKilled(); });
}
