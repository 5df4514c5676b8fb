#pragma once
#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"
#include "game/ui/level/displays/UIMainLevel.h"

class Hashtable;
class TankModeLevelLogic;
class TankModeTankMoverController;
namespace Logic::Global::GameMode::TankMode {
class ITankModeContinueSettings;
}

namespace UICanvas::Window {

// The display of a tank level: it has the pedals and shows how far the tank has come. Before a boss and beyond the
// finish it drives the tank itself, and at the end it leads on to the continue, the win or the loss.
class UITankModeMainLevel : public UIMainLevel {
 public:
  static inline bool IsContinueAvailable = true;  // once in a level

  Ref<TankModeLevelLogic> tankModeLevelLogic;
  FIELDS(UITankModeMainLevel, UIMainLevel, tankModeLevelLogic)

  void OnButtonClickMovingRight() { SetPedal(&Driver::SetWantMoveRight, true); }
  void OnButtonClickMovingLeft() { SetPedal(&Driver::SetWantMoveLeft, true); }
  void OnButtonReleaseMovingRight() { SetPedal(&Driver::SetWantMoveRight, false); }
  void OnButtonReleaseMovingLeft() { SetPedal(&Driver::SetWantMoveLeft, false); }
  OPERATIONS(UIMainLevel, OnButtonClickMovingRight, OnButtonClickMovingLeft, OnButtonReleaseMovingRight,
             OnButtonReleaseMovingLeft)

  // Its controls are taught by a tutorial of their own.
  void StartTutorial() override {}
  void ButtonClickName(std::string) override {}
  void OnButtonClickPause() override;  // of a level that has ended, there is nothing to pause

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  using Driver = DefaultTankMoverUserInputEvents;
  using ContinueSettings = Logic::Global::GameMode::TankMode::ITankModeContinueSettings;

  void ListenToTankLevel(bool on);
  bool DoesBackKeyPause() const;

  TankModeTankMoverController* Drive() const;  // none without a tank
  void SetPedal(void (Driver::*wish)(bool), bool isDown);
  void TakeOver(const std::shared_ptr<Driver>& driver);
  void OnPlayerSpawned(const Hashtable& args);
  void OnTutorialCustom(const Hashtable& args);
  void OnBossAhead(const Hashtable&);
  void OnBossReached(const Hashtable&) { levelLogicTankInput->SlowStopMoving(); }
  void OnBossRevealed(int) { GiveDriveBack(); }
  void OnEnemyKilled(const Hashtable& args);
  void GiveDriveBack();
  void OnFinishCrossed(const Hashtable&);
  void StopTankSmoothly(bool isWin);

  void OnMultikill(const Hashtable& args);
  void OnShowWinWindow(const Hashtable&);
  void OnShowLostWindow(const Hashtable&) { ProposeContinueGame(); }
  void OnShowLostReasonWindow(const Hashtable& args);
  void ProposeContinueGame();
  const ContinueSettings* ContinueOnOffer() const;
  bool HasBoss() const;
  static void ApplyContinue(const ContinueSettings& settings);
  static void ShowTankLostWindow();

  bool buttonsLock = false;
  std::shared_ptr<Driver> guiUserTankInput = std::make_shared<Driver>();
  std::shared_ptr<Driver> levelLogicTankInput = std::make_shared<Driver>();  // up to the boss
  std::shared_ptr<Driver> endLevelInput = std::make_shared<Driver>();
};

}  // namespace UICanvas::Window
