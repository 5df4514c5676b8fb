#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::Pass {

// The battle pass has no screens to point at, so its tutorials end as soon as they begin.
class PassTutorialScenarioBase : public TutorialScenarioBase {
 public:
  FIELDS(PassTutorialScenarioBase, TutorialScenarioBase)

  Tree::TutorialTree GetTutorialTree() override { return Begin().Get(); }
};

class PassTaskTutorialScenario : public PassTutorialScenarioBase {
 public:
  FIELDS(PassTaskTutorialScenario, PassTutorialScenarioBase)

  std::string TutorialName() const override { return "Pass_TaskTab"; }
};

}  // namespace GameTutorial::Scenarios::Pass
