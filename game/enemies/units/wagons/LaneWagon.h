#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// A wagon that stops where its level tells it to, so that no two stand inside each other.
class LaneWagon : public GroundWeaponGeneric {
  FIELDS(LaneWagon, GroundWeaponGeneric)

 public:
  void StartWeaponMoving(float movePosition, float speedMultiplier) override {
    SetDestinationPosition(movePosition);
    GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
  }
};

}  // namespace Logic::Weapon
