/*
 * Builds a tutorial of one step, a finger without the dark panel on the campaign button, followed
 * by an analytic event of the same name.
 */
#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios {

// Shows the way to the castle's campaign.
class MenuCampaignScenario : public TutorialScenarioBase {
 public:
  FIELDS(MenuCampaignScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "MainMenu_Campaign"; }
  Tree::TutorialTree GetTutorialTree() override {
    return PointAt("MainMenu_Campaign", {.FingerOffset = {4.8f, 1.2f}, .FingerScale = 0.9f});
  }
};

}  // namespace GameTutorial::Scenarios
