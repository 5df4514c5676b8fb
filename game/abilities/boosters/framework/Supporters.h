#pragma once

namespace Logic::Boosters::Implementations {

// What the player has equipped to fight beside him. A booster is offered only when it would find something to act on.
bool HasMountedWeapon();
bool HasSpecialWeapon();
bool HasPet();

}  // namespace Logic::Boosters::Implementations
