#pragma once
#include "game/level/ILevelDisplay.h"
#include "game/ui/framework/widgets/UIBase.h"

class Image;
class Text;

// A plain display that a level scene may use in place of the full one: the day, a bar of fallen enemies, and the way
// to the window of the end.
class OUIMainLevel : public UIBase, public Logic::Global::ILevelDisplay {
 public:
  Ref<SceneObject> gamePanel;
  Ref<Image> progressBarFiller;
  Ref<Text> dayNumberText;
  FIELDS(OUIMainLevel, UIBase, gamePanel, progressBarFiller, dayNumberText)

  bool isPaused = false, isEndgame = false;
  float progresBarStep = 0;  // one enemy's share

  bool QueuePassed() const override { return true; }
  void InitProgressBar(int totalEnemyCount) override;
  void EnemyKilled() override;
  void MultiKill(int number) override;
  void EndGame(bool isWin) override;

  void OnStart() override;

 private:
  Routine ShowEnd(bool isWin);
  Routine ShowMultiKill();

  std::string multiKillPopupText;  // until it is shown
};
