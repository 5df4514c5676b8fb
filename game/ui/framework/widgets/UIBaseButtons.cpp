// What the buttons of windows and displays lead to.
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/WindowManager.h"

// The flag passed to HideWindow is all that sets this apart from the forcible close. The base
// HideWindow ignores it, but overrides receive it.
void UIBase::OnButtonClickCloseWindow() {
  ClickSoundPlay();
  HideWindow(false);
}

void UIBase::OnButtonClickCloseWindowForcibly() {
  ClickSoundPlay();
  HideWindow(true);
}

void UIBase::OnButtonClickGoToScene(const std::string& sceneName) {
  ClickSoundPlay();
  LoadingScreen::instance->LoadScene(sceneName, true);
}

// The sounds are released before the click starts, so the release can't touch the click.
void UIBase::GoTo(SceneIndex scene) {
  SoundsManager::ReleaseAllSounds();
  ClickSoundPlay();
  LoadingScreen::instance->LoadScene(ToText(scene), true);
}

// A second tap on the same button must not choose yet another level.
void UIBase::GoToLevel(int levelIndex) {
  // The check stands before LevelSelected, so a tap during loading leaves the chosen level as it
  // is.
  if (LoadingScreen::instance->IsLoading()) return;
  InitController::instance->LevelSelected(levelIndex);
  GoTo(SceneIndex::LevelScene);
}

void UIBase::ReturnToPreviousScene() {
  SoundsManager::ReleaseAllSounds();
  // This bypasses the virtual ClickSoundPlay, so an override of that has no effect here.
  PlayInterfaceSound("Click");
  LoadingScreen::instance->ReturnToLastScene(false);
}

void UIBase::OnButtonClickPlay() { GoToLevel(Logic::Global::DataManager::instance->LastOpenedLevel); }

void UIBase::OnButtonClickRestart() {
  // The event is sent before the pause is lifted. No level is selected here, so the current choice
  // stays.
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_RESTART_LEVEL);
  PauseStack::ForceRestoreAndUnpause();
  GoTo(SceneIndex::LevelScene);
}

// From level index 4 this asks for 5.
void UIBase::OnButtonClickNexLevel() { GoToLevel(InitController::instance->GetLevelIndex() + 1); }

void UIBase::OnButtonClickMainMenu() {
  PauseStack::ForceRestoreAndUnpause();
  GoTo(SceneIndex::MainScene);
}

void UIBase::OnButtonClickBackMapScene() {
  PauseStack::ForceRestoreAndUnpause();
  ReturnToPreviousScene();
}

void UIBase::OnButtonClickUniversalExitLevel() {
  ReturnToPreviousScene();
  InitController::instance->BonusLevelEnded();
}

void UIBase::OnButtonClickPause() {
  using Utility = WindowManager::Utility;
  // Two taps in quick succession must not bring two windows.
  if (PauseStack::IsGamePaused() || Utility::IsAnyWindowOpened() || Utility::IsAnyWindowDelayed()) return;
  // Sent only once the guards have passed; OnButtonClickResume sends its counterpart.
  EventManager::slowMotionPaused();
  ClickSoundPlay();
  WindowManager::CreateWindowImmediate(WindowHandler::Pause);
}

void UIBase::OnButtonClickResume() {
  // Leaving before the event keeps it together with HideWindow: a tap during a motion does
  // neither.
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  EventManager::slowMotionUnpaused();
  HideWindow(false);
}
