/*
 * Decides for one mode when to show the rating window or its button, and saves the answers. The
 * constructor schedules a check that loads the declined marks and unlocks asking once the stars
 * suffice; until then both questions get a no. Declining marks the current level, and accepting
 * ends the asking.
 */
#include "game/meta/progression/rating/ModeRatingsController.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/level/LevelLogic.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

namespace Logic::Additional {
namespace {
bool IsLevelBeingPlayed() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  return level && level->levelLogic && !level->levelLogic->IsGameEnded;
}
}  // namespace

ModeRatingsController::ModeRatingsController(LevelType mode, std::string keyPrefix)
    : mode(mode), keyPrefix(std::move(keyPrefix)) {
  // The delay also lets the derived class finish building, since the check calls its HasStars. The
  // destructor kills the timer because it holds this.
  firstCheck = CallAfter(1, Clock::Real, InitController::instance, [this] { CheckRatings(); });
}

void ModeRatingsController::CheckRatings() {
  CheckRateIsUnblocked();
  CheckShowStates();
}

void ModeRatingsController::CheckShowStates() {
  for (size_t i = 0; i < levelShowStates.size(); i++) {
    std::string key = RateShowStateSaveString() + std::to_string(i);
    levelShowStates[i] = Saved::GetInt(key) == 1;
    if (!Saved::Has(key)) Saved::SetInt(key, 0);
  }
}

bool ModeRatingsController::IsRateUsPressed() { return Saved::Has(RatePressedPP); }

bool ModeRatingsController::CanShowRateWindow() {
  if (!MayAsk() || LoadingScreen::instance->IsLoading() || IsLevelBeingPlayed()) return false;
  std::optional<size_t> entry = EntryOfCurrentLevel();
  return entry && !levelShowStates[*entry];
}

bool ModeRatingsController::CanShowRateButton() {
  // The button needs an earlier refusal, stars for level 10, and no window due right now.
  return MayAsk() && Saved::Has(RateCancelledPP()) && !CanShowRateWindow() && HasStars(levelsToShow.back());
}

void ModeRatingsController::RatingsCancelled() {
  if (std::optional<size_t> entry = EntryOfCurrentLevel()) {
    // Set in memory too, so CanShowRateWindow sees the refusal without another load.
    levelShowStates[*entry] = true;
    Saved::SetInt(RateShowStateSaveString() + std::to_string(*entry), 1);
  }
  Saved::SetInt(RateCancelledPP(), 1);
}

void ModeRatingsController::RatingsAccepted() {
  Saved::SetInt(RatePressedPP, 1);
  Device::OpenAddress(InitController::AndroidAppUrl);
  EventManager::rateGame();
  GameMessages::RatePressed();
}

bool ModeRatingsController::ValidateLevelType(LevelType) { return InitController::instance->levelType == mode; }

std::optional<size_t> ModeRatingsController::EntryOfCurrentLevel() {
  // Level indexes start at 0: index 6 is level 7, which is entry 1.
  auto found = std::ranges::find(levelsToShow, InitController::instance->GetLevelIndex() + 1);
  if (found == levelsToShow.end()) return std::nullopt;
  return found - levelsToShow.begin();
}

}  // namespace Logic::Additional
