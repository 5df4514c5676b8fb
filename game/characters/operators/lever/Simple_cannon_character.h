#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"

namespace Logic::Character {

// Fires a cannon with a pose of its own.
class Simple_cannon_character : public Simple_catapult_character {
  FIELDS(Simple_cannon_character, Simple_catapult_character)

 public:
  void WeaponShooted() override {
    if (BecomeReady(false)) SetAnimatorBoolParam("CannonShoot", true);
  }
  void WeaponLoaded() override {
    if (BecomeReady(true)) SetAnimatorBoolParam("CannonShoot", false);
  }
};

}  // namespace Logic::Character
