#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Points at that switch again, without words.
class TankModeShopFollowScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeShopFollowScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_ShopFollow"; }
  Tree::TutorialTree GetTutorialTree() override;
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
