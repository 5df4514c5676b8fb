#pragma once
#include "game/ui/level/displays/ALevelDisplay.h"

class EndlessModeContinuerSettings;
class EndlessWaveProgress;
class Text;
class UISingleSceneStairsIndicator;

namespace UICanvas::Window::Single {

// What the player sees of an endless run: his kills, how far the wave has come, and his controls. It announces the
// waves, and leads on to the offer to continue or to the window of the end.
class UISingleLevel : public ALevelDisplay {
 public:
  Ref<Text> txtKillsCounter;  // may be none
  Ref<EndlessWaveProgress> waveProgress;
  Ref<UISingleSceneStairsIndicator> stairsIndicator;
  FIELDS(UISingleLevel, ALevelDisplay, txtKillsCounter, waveProgress, stairsIndicator)

  void UpdateKillsCounter();
  void UpdateEnemyCount(int nextCount, bool hasBoss);
  void MainInterfaceStatus(bool status) { object.SetActive(status); }
  void BossFadeAnimation(bool active, bool isTall);
  void EndGame(bool isWin);
  void ProposeContinueGame(Ref<EndlessModeContinuerSettings> continuationSetting, std::function<void()> onContinue,
                           std::function<void()> onCancel);
  void ShowLostWindow();

  void OnButtonClickSinglePause();
  void OnButtonClickPause() override;
  void OnButtonDonatePanelOpen();
  OPERATIONS(ALevelDisplay, OnButtonClickSinglePause, OnButtonDonatePanelOpen)

  void OnEnabled() override;
  void OnStart() override { StartRoutine(StartRun()); }
  void OnFrame() override;
  void OnFocus(bool focused) override;
  void OnDisabled() override;

 private:
  Routine StartRun();
  Routine AnnounceWave(int waveIndex, float delay);
  Routine ShowLossSoon();
  Routine ProposeSoon(Ref<EndlessModeContinuerSettings> terms, std::function<void()> onContinue,
                      std::function<void()> onCancel);
  void MakeWayForLostWindow();
  void OnWaveCompleted(int newWaveIndex) { StartRoutine(AnnounceWave(newWaveIndex, 2)); }
  void OnContinued() { isEndgame = false; }
};

}  // namespace UICanvas::Window::Single
