/*
 * Builds the arguments of the pack and chest events from the caller's names and the current scene
 * and level, and hands them to GameMessages.
 */
#include "game/monetisation/analytics/features/PackAnalytic.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/GameMessages.h"

namespace Logic::IAP::RookiePack {
namespace {
// Level indexes count from zero, so index 4 is reported as 5.
int LevelNumber() { return InitController::instance->GetLevelIndex() + 1; }
}  // namespace

void PackAnalytic::Send(const std::string& eventName, const std::string& packName, const std::string* origin) {
  GameMessages::EventArgs args{{"ItemName", packName}};
  // Without an origin the key is left out, not sent empty.
  if (origin) args.emplace_back("Origin", *origin);
  args.emplace_back("SceneName", Scenes::Active().Name());
  args.emplace_back("LevelProgress", Global::DataManager::instance->LastOpenedLevel);
  // Outside the level scene 0 is sent, which no real level number equals.
  args.emplace_back("CurrentLevel", Helper::IsActiveScene(SceneIndex::LevelScene) ? LevelNumber() : 0);
  GameMessages::SendAnalyticsEvent(eventName, args);
}

void PackAnalytic::LevelChests_State(const std::string& buttonName) {
  GameMessages::SendAnalyticsEvent(
      "LevelChest_ButtonClick",
      {{"ItemName", buttonName}, {"SceneName", Scenes::Active().Name()}, {"CurrentLevel", LevelNumber()}});
}

}  // namespace Logic::IAP::RookiePack
