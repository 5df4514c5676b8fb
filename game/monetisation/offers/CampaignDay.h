#pragma once
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"

namespace Logic::IAP {

// The day of the campaign that is being played, from 1; nothing anywhere else.
inline std::optional<int> CampaignDay() {
  if (!IsActiveScene(SceneIndex::LevelScene) || InitController::instance->levelType != LevelType::Simpl) return {};
  return InitController::instance->GetLevelIndex() + 1;
}

}  // namespace Logic::IAP
