#pragma once
#include "game/meta/progression/rating/IRatingsController.h"

namespace Logic::Additional {
// Least form: never asks.
class TankModeRatingsController : public IRatingsController {
 public:
  bool CanShowRateButton() override { return false; }
  bool CanShowRateWindow() override { return false; }
  void CheckRateIsUnblocked() override {}
  void RatingsAccepted() override {}
  void RatingsCancelled() override {}
  bool ValidateLevelType(LevelType levelType) override { return levelType == LevelType::TankMode; }
};
}  // namespace Logic::Additional
