/*
 * Records how tank levels end, boss kills, restarts and scene requests, for the conditions to read
 * later. Each Initialize subscribes its observer to events, and the handlers write into its public
 * fields. Facts that matter only until the next scene go through a pair of flags moved on at each
 * request.
 */
#include "game/monetisation/tankpacks/rules/LevelObservers.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"

namespace Logic::IAP::TankPacks::Observers {

namespace {
void AtTankLevelEnd(Ref<IObserver> observer, std::function<void(bool isWon)> note) {
  EventManager::gameEnded.Add(observer, [note](bool isWon) {
    // Ends of levels in other modes are dropped here, so callers may use the instance without
    // checking it again.
    if (InitController::instance && InitController::instance->levelType == LevelType::TankMode) note(isWon);
  });
}

void AtSceneRequestMove(Ref<IObserver> observer, bool& happened, bool& isValid) {
  // A kill sets happened; the next request makes isValid true and clears happened; the request
  // after that, with no new kill, makes isValid false. The references are kept in the handler, so
  // they must name fields of the observer, not locals.
  Observers::SceneLoadingRequestForObservers.Add(observer,
                                                 [&](const std::string&) { isValid = std::exchange(happened, false); });
}
}  // namespace

void LevelCompletedObserver::Initialize() {
  AtTankLevelEnd(this, [this](bool isWon) {
    Win = isWon;
    Level = InitController::instance->currentMapLevel;
  });
}

void LevelLostPerSession::Initialize() {
  // A loss adds 1, a win adds 0.
  AtTankLevelEnd(this, [this](bool isWon) { LostCount += !isWon; });
}

void PlayerKilledByBoss::Initialize() {
  EventManager::AddListener(GameEventType::ON_PLAYER_KILLED_BY_BOSS, Ref(this), [this](const Hashtable&) {
    Killed = true;
    Level = InitController::instance->currentMapLevel;
  });
  AtSceneRequestMove(this, Killed, IsValid);
}

void RestartRequested::Initialize() {
  EventManager::AddListener(GameEventType::ON_PLAYER_RESTART_LEVEL, Ref(this),
                            [this](const Hashtable&) { RestartRequester = true; });
  AtSceneRequestMove(this, RestartRequester, IsValid);
}

void SceneLoadingRequestedRightfterLevelCompleted::Initialize() {
  // Wins and losses both count as completed here.
  AtTankLevelEnd(this, [this](bool) { LevelCompleted = true; });
  Observers::SceneLoadingRequestForObservers.Add(
      Ref(this), [this](const std::string& name) { LastRequest = RequestedScene(name); });
  AtSceneRequestMove(this, LevelCompleted, IsValid);
}

}  // namespace Logic::IAP::TankPacks::Observers
