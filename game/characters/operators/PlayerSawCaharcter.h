#pragma once
#include "game/characters/operators/SteadyOperator.h"

namespace Logic::Character {

// Serves the player's saw catapult, with one clip for aiming and one for the throw.
class PlayerSawCaharcter : public SteadyOperator {
  FIELDS(PlayerSawCaharcter, SteadyOperator)

 public:
  void WeaponShooted() override { Pose(false); }
  void WeaponLoaded() override { Pose(true); }
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

 private:
  void Pose(bool isAiming) {
    if (!BecomeReady(isAiming)) return;
    SetAnimatorBoolParam("Aiming", isAiming);
    SetAnimatorBoolParam("Shoot", !isAiming);
  }
};

}  // namespace Logic::Character
