#pragma once
#include "game/core/util/Singleton.h"
#include "game/tutorials/data/TutorialCloudSave.h"
#include "game/tutorials/data/TutorialData.h"

namespace UIWindowManager {
class IWindow;
}

namespace GameTutorial {
namespace Effects {
class TutorialDarkPanel;
class TutorialFinger;
class TutorialHint;
}  // namespace Effects
namespace Targets {
class TutorialTarget;
}

// Runs the tutorials, one at a time, and keeps those waiting that need a quiet moment:
//   TutorialSystemManager::Instance().ScheduleTutorial(TutorialName::MainMenuCampaign);
// One that runs to its end never comes again. However one ends, the player has his controls back.
class TutorialSystemManager : public Singleton<TutorialSystemManager> {
 public:
  using Target = Ref<Targets::TutorialTarget>;

  static inline Event<> tutorialCompleted;  // or stopped

  std::vector<Ref<Data::TutorialData>> possibleTutorials;
  Ref<Effects::TutorialDarkPanel> darkPanel;
  Ref<Effects::TutorialFinger> tutorialFinger, tutorialFingerForAim;
  Ref<Effects::TutorialHint> tutorialHint;
  FIELDS(TutorialSystemManager, Singleton, possibleTutorials, darkPanel, tutorialFinger, tutorialFingerForAim,
         tutorialHint)

  bool IsTutorialActive() const { return static_cast<bool>(activeTutorial); }
  static bool IsEnemyShootingDisabled();
  bool IsTutorialCompleted(TutorialName name) const;

  // It starts when its scene is there and no window is in the way.
  bool ScheduleTutorial(TutorialName name);
  bool StartTutorial(TutorialName name, bool forceShow = false);
  void ForceStopTutorial();
  OPERATIONS(Singleton, ScheduleTutorial, ForceStopTutorial)

  // For the steps.
  void SendAnalytic(const std::string& state) const;
  void UpdateCurrencyState(bool state, int instanceId);
  void UpdateEventSystem(bool state);  // switches all touches of the interface, until the next reset
  void ResetEventSystem();

  void RegisterTutorialTarget(Target target);
  void UnregisterTutorialTarget(Target target) { std::erase(tutorialTargets, target); }
  Target FindTarget(const std::string& tag) const;
  Target FindScrollItemTarget(const std::string& tag, int index) const;

  std::vector<Data::TutorialCloudSaveItem> CollectData() const;
  // Completion is never taken away.
  void OverwriteData(const std::vector<Data::TutorialCloudSaveItem>& items);

  void OnDestroyed() override;

 protected:
  void Initialize() override;

 private:
  Ref<Data::TutorialData> FindTutorial(TutorialName name) const;
  Ref<Data::TutorialData> FindOrReport(TutorialName name) const;
  std::vector<Target> FindAllTargets(const std::string& tag) const;
  void CheckScheduledTutorials();
  Routine CheckInNextFrame();
  bool MayStart(const Data::TutorialData& tutorial) const;
  void Accept(Ref<Data::TutorialData> tutorial);
  Routine RunTutorial();
  void CompleteTutorial(TutorialName name);
  void CompleteCurrentTutorial();
  void StopCurrentTutorial();
  void GiveControlsBack();
  std::string ActiveName() const { return activeTutorial ? ToText(activeTutorial->tutorialName) : ""; }

  Ref<Data::TutorialData> activeTutorial;
  std::vector<Ref<Data::TutorialData>> scheduledTutorials;
  RoutineHandle run;
  std::vector<Target> tutorialTargets;
  bool isInFirstScene = false;  // a later scene's touches are not the tutorial's to switch
  std::vector<bool> lastEventSystemState;
  std::set<int> currencyBlocks;
};

}  // namespace GameTutorial

using GameTutorial::TutorialSystemManager;
