#pragma once
#include <vector>

#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

namespace Logic::Character {
class CharacterBase;
}

// A unit with a crew.
class ICharacterInWeapon {
 public:
  virtual ~ICharacterInWeapon() = default;
  virtual const std::vector<Ref<Logic::Character::CharacterBase>>& GetAllCharacters() const = 0;
  virtual void CharacterKilled(Logic::Character::CharacterBase& character) = 0;  // once in each of his lives
};
INTERFACE(ICharacterInWeapon)
