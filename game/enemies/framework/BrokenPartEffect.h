#pragma once

namespace Logic::Weapon {

class WeaponGeneric;

// A piece of a thorough wreck flies at the player, who gets some accuracy for it; once a minute at most.
void TryFlyBrokenPart(const WeaponGeneric& wreck);

}  // namespace Logic::Weapon
