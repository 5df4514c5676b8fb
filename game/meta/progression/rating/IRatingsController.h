#pragma once

enum class LevelType : int;

namespace Logic::Additional {
// Decides when the player is asked to rate the game, and hears the answer.
class IRatingsController {
 public:
  virtual ~IRatingsController() = default;
  virtual bool CanShowRateButton() = 0;
  virtual bool CanShowRateWindow() = 0;
  virtual void CheckRateIsUnblocked() = 0;
  virtual void RatingsAccepted() = 0;
  virtual void RatingsCancelled() = 0;
  virtual bool ValidateLevelType(LevelType levelType) = 0;
};
}  // namespace Logic::Additional
