#pragma once
#include <optional>

#include "game/level/ILevelDisplay.h"
#include "game/ui/level/displays/ALevelDisplay.h"
#include "game/ui/level/displays/LevelWindowsCache.h"
#include "game/ui/level/displays/MainLevelQueue.h"
#include "runtime/time/Tween.h"

class Hashtable;
class Image;
class Slider;
class Text;

namespace UICanvas::Window {

// What the player sees of a level while it runs: which day it is, how many enemies are still to come, and his controls.
// It shows the windows that come before the fight, pauses the level, and leads on to the windows of its end.
class UIMainLevel : public ALevelDisplay, public Logic::Global::ILevelDisplay {
 public:
  static inline Event<> TankOffersRequest;  // now is the time to make an offer ready for this level

  Ref<LevelModeContinuationSettings> continuationSettings;
  std::vector<Ref<SceneObject>> buttonsForTutorial;
  Ref<Image> progressBar;  // the share of the enemies that have fallen
  Ref<Slider> sliderSword;
  Ref<Text> dayNumberText;
  Ref<SceneObject> bonusDayBackground;
  float speedFillingProgressBar = 0.0175f;  // seconds between two steps of the bar
  int dividerSteps = 25;                    // steps for one enemy
  FIELDS(UIMainLevel, ALevelDisplay, continuationSettings, buttonsForTutorial, progressBar, sliderSword, dayNumberText,
         bonusDayBackground, speedFillingProgressBar, dividerSteps)

  bool isPaused = false;
  float progresBarStep = 0;  // one enemy's share

  bool IsThereBossInLevel();
  bool IsWaitingBoostersWindow() const override { return !isBoostesWindowOpened || isBoostesWindowOpened(); }
  bool QueuePassed() const override { return queuePassed; }
  Ref<LevelModeContinuationSettings> ContinuationSettings() const override { return continuationSettings; }

  void InitProgressBar(int totalEnemyCount) override;
  void EnemyKilled() override;
  void MultiKill(int number) override { ALevelDisplay::MultiKill(number); }
  void EndGame(bool isWin) override;
  void ContinueGame();

  // As soon as no window moves, and unless a window has paused the game by then.
  static void TryPauseUnfocusedGame(std::function<void()> pause);
  void OnButtonClickPause() override;
  void OnButtonDonatePanelOpen();
  OPERATIONS(ALevelDisplay, OnButtonDonatePanelOpen)

  // A finger points at the first control that the player has not used yet.
  virtual void StartTutorial();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { StartRoutine(StartLevel()); }
  void OnFrame() override;
  void OnFocus(bool focused) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  static void HideFingers();

  int totalEnemyCountInLevel = 0;

 private:
  // The start, in MainLevelStart.cpp
  void PrepareWindowQueue();
  void PrepareWindowsCache();
  Routine StartLevel();
  void ShowDayCaption();
  Routine ChooseBoosters();
  void BeginPlay();
  void ShowStartPopup();

  // The end, in MainLevelEnd.cpp
  Routine ShowWin();
  Routine ShowLoss();
  bool CanProposeContinue() const;
  void ProposeContinue();

  // Hints, in MainLevelTutorials.cpp
  Routine ShowBonusTutorial();
  Routine ShowSecretLevelTutorial();
  void CheckOwlTutorial();
  void OnGameEnded(bool);
  void OnGameResumed();

  Routine FillProgressBar();
  Routine WatchFocus();
  void OnEnemySpawned(const Hashtable& args);
  void OnEndlessWaveStarted(const Hashtable& args);

  float totalAmountFilling = 0;  // what the bar has yet to show
  RoutineHandle barRoutine;
  bool isBossAlive = false;
  std::optional<bool> isTrereBossInLevel;
  bool continueGameShowed = false;
  ::UI::MainLevel::MainLevelQueue windowQueue;
  ::UI::MainLevel::LevelWindowsCache windowQueueMultiple;
  bool queuePassed = false;
  std::function<bool()> isBoostesWindowOpened;
};

}  // namespace UICanvas::Window
