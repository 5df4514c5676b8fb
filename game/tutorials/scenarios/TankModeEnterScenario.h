#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Leads over the map to the tank's first level.
class TankModeEnterScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeEnterScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_Map"; }
  Tree::TutorialTree GetTutorialTree() override;
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
