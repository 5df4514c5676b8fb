#pragma once
#include "game/meta/progression/rating/IRatingsController.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {

// Asks for a rating after three levels of one mode, once each. Who has declined is later offered a button; who has
// accepted, in any mode, is left alone.
class ModeRatingsController : public IRatingsController {
 public:
  static constexpr std::array levelsToShow{3, 7, 10};
  static constexpr const char* RatePressedPP = "IsRateBePressed";

  ~ModeRatingsController() override { firstCheck.Kill(); }

  bool CanShowRateButton() override;
  bool CanShowRateWindow() override;
  void CheckRateIsUnblocked() override { isRateUnblocked = HasStars(levelsToShow.front()); }
  void RatingsAccepted() override;
  void RatingsCancelled() override;
  // It goes by the level that is played, whatever it is asked.
  bool ValidateLevelType(LevelType) override;

  void CheckRatings();
  static bool IsRateUsPressed();
  std::string RateCancelledPP() const { return keyPrefix + "IsRateWasCancelledOnce"; }
  std::string RateShowStateSaveString() const { return keyPrefix + "IsRateShowed_"; }

 protected:
  ModeRatingsController(LevelType mode, std::string keyPrefix);

  virtual bool HasStars(int levelNumber) const = 0;
  virtual bool CanShowRatingInCurrentScene() const { return true; }

 private:
  void CheckShowStates();
  bool MayAsk() const { return CanShowRatingInCurrentScene() && !IsRateUsPressed() && isRateUnblocked; }
  static std::optional<size_t> EntryOfCurrentLevel();

  LevelType mode;
  std::string keyPrefix;
  std::array<bool, levelsToShow.size()> levelShowStates{};  // declined there
  bool isRateUnblocked = false;
  Tween firstCheck;
};

}  // namespace Logic::Additional
