#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/tutorials/data/TutorialName.h"
#include "runtime/content/Asset.h"

namespace GameTutorial::Scenarios {
class TutorialScenarioBase;
}

namespace GameTutorial::Data {

struct TutorialAdditionalSettings {
  bool endAtSceneChange = false;  // uncompleted
  bool canBeOvertaken = false;    // by another that wants to start
  bool overrideSaveName = false;
  std::string saveName;
  bool lockPhysBackButton = true;
  bool hideCurrencyPanels = true;
  bool disableEnemyShooting = false;
  RECORD(endAtSceneChange, canBeOvertaken, overrideSaveName, saveName, lockPhysBackButton, hideCurrencyPanels,
         disableEnemyShooting)
};

// Where a tutorial may start, what must come before it, and what it blocks while it runs.
class TutorialData : public Asset {
 public:
  TutorialName tutorialName = TutorialName::None;
  std::vector<SceneIndex> scenesToStartTutorial;  // for one that is queued
  int tutorialPriority = 0;                       // the highest comes first
  TutorialAdditionalSettings settings;
  Ref<Scenarios::TutorialScenarioBase> scenario;
  std::vector<TutorialName> requiredTutorials, completeTutorialsAtLaunch;
  FIELDS(TutorialData, Asset, tutorialName, scenesToStartTutorial, tutorialPriority, settings, scenario,
         requiredTutorials, completeTutorialsAtLaunch)

  std::string SaveName() const {
    return settings.overrideSaveName && !settings.saveName.empty() ? settings.saveName : ToText(tutorialName);
  }
};

}  // namespace GameTutorial::Data
