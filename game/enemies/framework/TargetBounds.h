#pragma once
#include "game/core/math/BoundingBox.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Weapon {

// What an enemy aims at, or past: this member of the player's crew, and all that is drawn of the weapon he serves. The
// dots by which the player aims hang on the weapon, but reach far into the field.
BoundingBox BoundsWithWeapon(const Character::CharacterBase& player);

}  // namespace Logic::Weapon
