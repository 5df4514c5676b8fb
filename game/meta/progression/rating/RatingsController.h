#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/meta/progression/rating/ModeRatingsController.h"

namespace Logic::Additional {

// Asks for a rating in the campaign.
class RatingsController : public ModeRatingsController {
 public:
  RatingsController() : ModeRatingsController(LevelType::Simpl, "") {}

 protected:
  bool HasStars(int levelNumber) const override;
  bool CanShowRatingInCurrentScene() const override;
};

}  // namespace Logic::Additional
