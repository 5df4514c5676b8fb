#pragma once
#include "game/meta/progression/rating/IRatingsController.h"

namespace Logic::Additional {

// Passes everything on to the controller of the mode that is played, but lets the button come only now and then: after
// a win that follows five to ten finished levels.
class RandomLevelButtonRatingController : public IRatingsController {
 public:
  static constexpr const char* PREFS_KEY_CURRENT_COUNT = "current-count";
  static constexpr const char* PREFS_KEY_TARGET_COUNT = "target-count";

  std::shared_ptr<IRatingsController> defaultController;

  explicit RandomLevelButtonRatingController(std::shared_ptr<IRatingsController> initialController);
  ~RandomLevelButtonRatingController() override;

  bool CanShowRateButton() override { return defaultController->CanShowRateButton() && InternalCanShowButton(); }
  bool CanShowRateWindow() override { return defaultController->CanShowRateWindow(); }
  void CheckRateIsUnblocked() override { defaultController->CheckRateIsUnblocked(); }
  void RatingsAccepted() override { defaultController->RatingsAccepted(); }
  void RatingsCancelled() override { defaultController->RatingsCancelled(); }
  bool ValidateLevelType(LevelType levelType) override { return defaultController->ValidateLevelType(levelType); }

 private:
  static int RandomCompleteLevelsCount();
  bool IsOwnMode();
  bool InternalCanShowButton();
  void GameEndedHandler(bool isWin);
  void BeginLoop();

  int oneSessionWinCount = 0;
  int oneLoopReachedWinCount = 0;  // wins since the loop's target was reached
  std::optional<int> oleLoopTargetRandomCount;
};

}  // namespace Logic::Additional
