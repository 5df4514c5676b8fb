#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

// Points at a skill that has been charged in a duel.
class MultiplayerUseSkillScenario : public GameTutorial::Scenarios::TutorialScenarioBase {
 public:
  FIELDS(MultiplayerUseSkillScenario, GameTutorial::Scenarios::TutorialScenarioBase)

  std::string TutorialName() const override { return "Multiplayer_UseSkill"; }
  GameTutorial::Tree::TutorialTree GetTutorialTree() override { return PointAt(TutorialName(), {.FingerScale = 1.4f}); }
};
