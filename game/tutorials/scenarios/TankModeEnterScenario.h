#pragma once
#include "AUTO/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Leads over the map to the tank's first level.
class TankModeEnterScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeEnterScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_Map"; }
  Tree::TutorialTree GetTutorialTree() override;
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
