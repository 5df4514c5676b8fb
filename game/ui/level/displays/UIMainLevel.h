#pragma once
#include "game/level/ILevelDisplay.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/time/Tween.h"

class Animator;
class Canvas;
class Slider;
class Text;

namespace UICanvas::Window {

// What the player sees of a level while it runs: which day it is and how many enemies are still to come. It pauses the
// level, and at the end leads on to the window of the win or the loss.
class UIMainLevel : public UIBase, public Logic::Global::ILevelDisplay {
 public:
  Ref<Slider> progressBar;  // the share of the enemies that have fallen
  Ref<Text> dayNumberText;
  Ref<Animator> popupTextStartWinLevel;  // a text that plays "StartDay" or "Win"
  Ref<Animator> multiKillPopup;
  FIELDS(UIMainLevel, UIBase, progressBar, dayNumberText, popupTextStartWinLevel, multiKillPopup)

  bool isPlayerWin = false;
  bool isPlayerKilled = false;

  bool QueuePassed() const override { return queuePassed; }
  void InitProgressBar(int totalEnemyCount) override { totalEnemyCountInLevel = totalEnemyCount; }
  void EnemyKilled() override;
  void MultiKill(int number) override;
  void EndGame(bool isWin) override;

  void OnButtonClickPause() override;

  void OnCreated() override;
  void OnStart() override;
  void OnFrame() override;
  void OnFocus(bool focused) override;

 private:
  static void ShowPopup(Animator& popup, const std::string& text, const std::string& state);
  Routine PauseUnseenGame();
  Routine ShowWin();
  Routine ShowLoss();

  bool queuePassed = false;
  int totalEnemyCountInLevel = 0;
  int enemiesKilled = 0;
  Tween filling;
  std::string multiKillText;  // until it is shown
};

}  // namespace UICanvas::Window
