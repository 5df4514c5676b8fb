#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Explains the switch between the castle's and the tank's goods.
class TankModeShopScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeShopScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_Shop"; }
  Tree::TutorialTree GetTutorialTree() override;
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
