#pragma once
#include <memory>

#include "game/meta/progression/rating/IRatingsController.h"

namespace Logic::Additional {
// Least form: passes everything on to the controller of the mode that is played.
class RandomLevelButtonRatingController : public IRatingsController {
 public:
  std::shared_ptr<IRatingsController> defaultController;

  explicit RandomLevelButtonRatingController(std::shared_ptr<IRatingsController> initialController)
      : defaultController(std::move(initialController)) {}

  bool CanShowRateButton() override { return defaultController->CanShowRateButton(); }
  bool CanShowRateWindow() override { return defaultController->CanShowRateWindow(); }
  void CheckRateIsUnblocked() override { defaultController->CheckRateIsUnblocked(); }
  void RatingsAccepted() override { defaultController->RatingsAccepted(); }
  void RatingsCancelled() override { defaultController->RatingsCancelled(); }
  bool ValidateLevelType(LevelType levelType) override { return defaultController->ValidateLevelType(levelType); }
};
}  // namespace Logic::Additional
