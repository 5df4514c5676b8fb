#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Least form: it teaches nothing yet, and ends at once.
class TankModePlayModeScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModePlayModeScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_PlayMode"; }
  Tree::TutorialTree GetTutorialTree() override { return Begin().Sequence().Analytic(TutorialName()).End().Get(); }
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
