#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Sends a player who keeps losing to the shop.
class TankModePlayModeLostScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModePlayModeLostScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_PlayMode_Lost"; }
  Tree::TutorialTree GetTutorialTree() override {
    return PointAt("TankMode_PlayMode_LostShop", {.FingerScale = 1.5f, .LinkFingerToCamera = true});
  }
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
