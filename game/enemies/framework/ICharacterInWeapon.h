#pragma once
#include <vector>

#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

// A unit with a crew. It calls InitCrew once and ResetCrew at each spawn.
class ICharacterInWeapon {
 public:
  virtual ~ICharacterInWeapon() = default;
  std::vector<Ref<Logic::Character::CharacterBase>> weaponCharacters;  // all below the unit, unless content names them

  const std::vector<Ref<Logic::Character::CharacterBase>>& GetAllCharacters() const { return weaponCharacters; }
  virtual void CharacterKilled(Logic::Character::CharacterBase& character) = 0;  // once in each of his lives

 protected:
  void InitCrew(Logic::Weapon::WeaponGeneric& unit);
  void ResetCrew();
  bool IsCrewKilled() const;  // to the last man
};
INTERFACE(ICharacterInWeapon)
