#pragma once
#include "game/combat/part/WeaponPart.h"

namespace Logic::Weapon {

// Turns the parts of a flier to ice, and lets them fall.
void PlummetFrozen(const std::vector<Ref<WeaponPart>>& parts);

}  // namespace Logic::Weapon
