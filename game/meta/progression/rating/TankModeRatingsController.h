#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/meta/progression/rating/ModeRatingsController.h"

namespace Logic::Additional {

// Asks for a rating on the tank's road.
class TankModeRatingsController : public ModeRatingsController {
 public:
  TankModeRatingsController() : ModeRatingsController(LevelType::TankMode, "tankmode_") {}

 protected:
  bool HasStars(int levelNumber) const override;
};

}  // namespace Logic::Additional
