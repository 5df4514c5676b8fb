#pragma once
#include "game/data/tuning/GameMath.h"
#include "game/player/launchers/catapults/Player_Island_Catapult.h"

namespace Logic::Weapon::Catapult {

// Throws as the plain one does. The limits of its hinge are [0, swing].
class Player_Energetic_Catapult : public Player_Island_Catapult {
  FIELDS(Player_Energetic_Catapult, Player_Island_Catapult)

 protected:
  void SetSpoonRotation() override {
    angleToRotateSpoon[0] = spoonDefaultRotation[0] + GameMath::AimDistanceToModifySpoonAngle(
                                                          aimingDistance, maxSpoonRotate[0], minSpoonRotate[0]);
  }
};

}  // namespace Logic::Weapon::Catapult
