#pragma once
#include <optional>

#include "game/level/ILevelDisplay.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/level/displays/LevelWindowsCache.h"
#include "game/ui/level/displays/MainLevelQueue.h"
#include "runtime/time/Tween.h"

class Hashtable;
class Image;
class LevelScene_ProjectileControlSlot;
class LevelScene_ShieldControlSlot;
class LevelScene_TowerSpecialControlSlot;
class Slider;
class Text;

namespace UICanvas::Window {

class UIDonationPanel;
class UISkills;

// What the player sees of a level while it runs: which day it is, how many enemies are still to come, and his controls.
// It shows the windows that come before the fight, pauses the level, and leads on to the windows of its end.
class UIMainLevel : public UIBase, public Logic::Global::ILevelDisplay {
 public:
  static inline Event<> TankOffersRequest;  // now is the time to make an offer ready for this level

  Ref<LevelModeContinuationSettings> continuationSettings;
  std::vector<Ref<SceneObject>> buttonsForTutorial;
  Ref<LevelScene_ShieldControlSlot> shieldButton;
  Ref<LevelScene_ProjectileControlSlot> projectileSlot;
  Ref<LevelScene_TowerSpecialControlSlot> towerSpecialWeaponSlot;
  Ref<UISkills> skillButton;
  Ref<Image> progressBar;  // the share of the enemies that have fallen
  Ref<SceneObject> tutorialPanel;
  Ref<Image> bossFade, tallBossFade, wormBossFade;
  Ref<SceneObject> blockInputPanel;
  Ref<SceneObject> popupTextStartWinLevel;  // a text that plays "StartDay", "StartBonusDay" or "Win"
  Ref<Slider> sliderSword;
  Ref<Text> dayNumberText;
  Ref<SceneObject> bonusDayBackground;
  std::vector<Ref<LevelScene_ProjectileControlSlot>> projectileControlSlots;
  float speedFillingProgressBar = 0.0175f;  // seconds between two steps of the bar
  int dividerSteps = 25;                    // steps for one enemy
  FIELDS(UIMainLevel, UIBase, continuationSettings, buttonsForTutorial, shieldButton, projectileSlot,
         towerSpecialWeaponSlot, skillButton, progressBar, tutorialPanel, bossFade, tallBossFade, wormBossFade,
         blockInputPanel, popupTextStartWinLevel, sliderSword, dayNumberText, bonusDayBackground,
         projectileControlSlots, speedFillingProgressBar, dividerSteps)

  bool isPaused = false;
  bool isEndgame = false;  // the window of the end has been asked for
  bool isPlayerKilled = false, isPlayerWin = false;
  float progresBarStep = 0;  // one enemy's share

  bool IsThereBossInLevel();
  bool IsWaitingBoostersWindow() const override { return !isBoostesWindowOpened || isBoostesWindowOpened(); }
  bool QueuePassed() const override { return queuePassed; }
  Ref<LevelModeContinuationSettings> ContinuationSettings() const override { return continuationSettings; }

  void InitProgressBar(int totalEnemyCount) override;
  void EnemyKilled() override;
  void MultiKill(int number) override;
  void EndGame(bool isWin) override;
  void ContinueGame();

  // As soon as no window moves, and unless a window has paused the game by then.
  static void TryPauseUnfocusedGame(std::function<void()> pause);
  void OnButtonClickPause() override;
  void OnButtonDonatePanelOpen();
  OPERATIONS(UIBase, OnButtonDonatePanelOpen)

  // A finger points at the first control that the player has not used yet.
  virtual void StartTutorial();
  virtual void ButtonClickName(std::string buttonName);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { StartRoutine(StartLevel()); }
  void OnFrame() override;
  void OnFocus(bool focused) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  void SetCanvasEnabled(bool on);
  void SetPopupText(const std::string& text);
  void PlayPopup(const std::string& state);
  static void HideFingers();

  int totalEnemyCountInLevel = 0;
  Ref<UIDonationPanel> donationWindow;
  Tween BossFadeTween;
  RoutineHandle tutorialsShow;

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
  Routine ShowControlTutorial();
  Routine PointAtForcedSlot();
  Routine KeepFingerAboveNight();
  void PointAtSkills();
  Routine ShowBonusTutorial();
  Routine ShowSecretLevelTutorial();
  void CheckOwlTutorial();
  void OnGameEnded(bool);
  void OnGameResumed();
  void ShowTutorialPanel();
  void HideTutorialPanel();

  Routine FillProgressBar();
  Routine ShowMultiKill();
  Routine WatchFocus();
  Ref<Image> FadeOfBoss(int kind) const;
  void ShowBossFade(int kind);
  void HideBossFade(int kind);
  void OnEnemySpawned(const Hashtable& args);
  void OnEndlessWaveStarted(const Hashtable& args);

  float totalAmountFilling = 0;  // what the bar has yet to show
  RoutineHandle barRoutine;
  std::string multiKillPopupText;  // until it is shown
  bool isBossAlive = false;
  std::optional<bool> isTrereBossInLevel;
  bool continueGameShowed = false;
  ::UI::MainLevel::MainLevelQueue windowQueue;
  ::UI::MainLevel::LevelWindowsCache windowQueueMultiple;
  bool queuePassed = false;
  std::function<bool()> isBoostesWindowOpened;
  Tween tutorialPanelFade;
};

}  // namespace UICanvas::Window
