/*
 * Looks up stars and the active scene for the campaign's rating checks.
 */
#include "game/meta/progression/rating/RatingsController.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"

namespace Logic::Additional {

bool RatingsController::HasStars(int levelNumber) const {
  // Level numbers start at 1 and the statistics at 0, so level 1 reads entry 0.
  return Global::DataManager::instance->GetLevelStatistics(levelNumber - 1) > 0;
}

bool RatingsController::CanShowRatingInCurrentScene() const {
  // The level scene counts only while its level type is Simpl.
  return Helper::IsActiveScene(SceneIndex::TankMode) ||
         (Helper::IsActiveScene(SceneIndex::LevelScene) && InitController::instance->levelType == LevelType::Simpl);
}

}  // namespace Logic::Additional
