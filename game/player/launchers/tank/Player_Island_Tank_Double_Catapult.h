/*
 * Fits the double catapult to the tank: one shot can throw two projectiles, and losing the weapon
 * also breaks the parts below its crew. The second throw runs inside TankCatapult::Shoot, after
 * the main one and with the same token.
 */
#pragma once
#include "game/characters/CharacterBase.h"
#include "game/player/launchers/catapults/Player_Double_Catapult.h"
#include "game/player/launchers/tank/TankCatapult.h"

namespace Logic::Weapon::Catapult {

// The double catapult on the player's tank.
class Player_Island_Tank_Double_Catapult : public TankCatapult<Player_Double_Catapult> {
  FIELDS(Player_Island_Tank_Double_Catapult, TankCatapult, fieldSizeY, movingShootForceMultiplier)

 public:
  // What the crew carries goes with it.
  void WeaponDestroyed() override {
    TankCatapult::WeaponDestroyed();
    for (const auto& character : weaponCharacters)
      for (const Ref<WeaponPart>& part : character->GetAllBelow<WeaponPart>()) part->PartDestroyed(false);
  }

 protected:
  void ThrowTheRest(const std::shared_ptr<Global::IShotToken>& token) override {
    // At a factor of 1 it leaves at (16, 20) against (20, 22.8) for the main throw, so slower and
    // a little steeper.
    if (additionalProjectile) ThrowAdditional(GetShootVelocity(*additionalProjectile, {16, 20}), token);
  }
};

}  // namespace Logic::Weapon::Catapult
