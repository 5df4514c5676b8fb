// The buttons of UIBase that close windows, pause, and lead through scenes and levels.
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/NextLevel.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/services/notifications/GameNotificationManager.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/shop/ShopModeSwitcher.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/input/Events.h"
#include "runtime/input/Input.h"

namespace {
using Reports = Grindle::Assets::Scripts::Analytics::Analytics;

void LoadWithAdvert(SceneIndex scene) { LoadingScreen::instance->LoadScene(ToText(scene), true); }

// The event whose level is being played, or none.
Ref<Logic::Global::GameEvents::GameEventModel> EventInPlay() {
  // Both must hold: there is a main event, and its game scene is the active one. On the event's
  // map the answer is therefore none.
  auto event = Logic::Global::GameEvents::GameEventsManager::MainModel();
  return event && Helper::IsActiveScene(event->gameScene) ? event : nullptr;
}

SceneIndex SceneOfThisRoad() {
  // Tank mode is asked about first, then the event; what remains is taken for the campaign. The
  // result is the scene to load again for a restart or the next level.
  if (Helper::IsActiveScene(SceneIndex::TankMode)) return SceneIndex::TankMode;
  return EventInPlay() ? EventInPlay()->gameScene : SceneIndex::LevelScene;
}
}  // namespace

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

void UIBase::SilenceAndClick() {
  // Sounds are released before the click is played, or the click would be released with them.
  SoundsManager::ReleaseAllSounds();
  ClickSoundPlay();
}

void UIBase::UnpauseAndGoTo(SceneIndex scene) {
  SilenceAndClick();
  // The pause is lifted before the load is asked for, so it isn't carried over into the next
  // scene.
  PauseStack::ForceRestoreAndUnpause();
  LoadWithAdvert(scene);
}

void UIBase::OnButtonClickBackMapScene() {
  SilenceAndClick();
  PauseStack::ForceRestoreAndUnpause();
  LoadingScreen::instance->ReturnToLastScene(false);
}

void UIBase::ReturnToPreviousScene() {
  SoundsManager::ReleaseAllSounds();
  PlayInterfaceSound("Click");
  // Unlike OnButtonClickBackMapScene, this doesn't touch the pause.
  LoadingScreen::instance->ReturnToLastScene(false);
}

void UIBase::OnButtonClickUniversalExitLevel() {
  ReturnToPreviousScene();
  InitController::instance->BonusLevelEnded();
}

void UIBase::OnButtonClickExitBonusLevel() {
  // The flag is static so that it outlasts this scene, until the map reads it. It is set before
  // BonusLevelEnded is called, while levelType still tells what was played. No scene is loaded
  // here.
  if (InitController::instance->levelType == LevelType::Bonus) MapArrival::forceShowBonusWindow = true;
  InitController::instance->BonusLevelEnded();
}

void UIBase::OnButtonClickMainMenu() {
  if (InputManager::Instance().isMapBlockInput) return;
  // From an event's level the way leads to that event's map, from anywhere else to the main scene.
  UnpauseAndGoTo(EventInPlay() ? EventInPlay()->mapScene : SceneIndex::MainScene);
}

void UIBase::OnButtonClickCampaign() {
  // Reported before the check, so a tap that comes during loading is counted too.
  Reports::Main_menu_btn_click(Reports::MainMenuButtonName::Campaign);
  if (LoadgameManager::IsLoadingScreenActive) return;
  ClickSoundPlay();
  LoadWithAdvert(SceneIndex::MapScene);
}

void UIBase::OnButtonClickShop() {
  if (InputManager::Instance().isMapBlockInput || LoadgameManager::IsLoadingScreenActive) return;
  // The mode is chosen before the shop's scene is loaded, and only once both checks have let the
  // tap through.
  ShopModeSwitcher::SetupDefaultShopMode();
  RemoveOpenedWindow("WheelFortune(Clone)");
  UnpauseAndGoTo(SceneIndex::ShopScene);
}

void UIBase::OnButtonClickPlay() {
  if (LoadingScreen::instance->IsLoading()) return;
  ClickSoundPlay();
  // The level is selected first, because the scene loaded next is the same for every campaign
  // level.
  InitController::instance->LevelSelected(Logic::Global::DataManager::instance->LastOpenedLevel);
  LoadWithAdvert(SceneIndex::LevelScene);
}

void UIBase::OnButtonClickExitGame() {
  // All saving is done before the wish to quit is set, so nothing depends on what still runs after
  // it.
  Logic::Global::DataManager::instance->SaveMainPlayerPrefsData();
  AutosavegameManager::Instance().SaveGame();
  Logic::Global::GameNotificationManager::Instance().OnGameExit();
  Events::quitWanted = true;
}

void UIBase::OnButtonClickRestart() {
  SilenceAndClick();
  // Listeners hear of the restart while the old level still stands, before the pause is lifted and
  // the load begins.
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_RESTART_LEVEL);
  PauseStack::ForceRestoreAndUnpause();
  LoadWithAdvert(SceneOfThisRoad());
}

void UIBase::OnButtonClickRestartSingleMode() { UnpauseAndGoTo(SceneIndex::SingleScene); }

void UIBase::OnButtonClickNexLevel() {
  if (LoadingScreen::instance->IsLoading()) return;  // a second tap must not choose yet another level
  SilenceAndClick();
  // Chosen before the scene is loaded, which SceneOfThisRoad picks by the scene that is active
  // now.
  NextLevel::Choose();
  LoadWithAdvert(SceneOfThisRoad());
}

// Only moves the choice on; nothing is loaded and no click is played.
void UIBase::OnButtonClickIncrementLevel() { NextLevel::Choose(); }

void UIBase::OnButtonClickPause() {
  using Utility = WindowManager::Utility;
  // Two taps in quick succession must not bring two windows.
  if (PauseStack::IsGamePaused() || Utility::IsAnyWindowOpened() || Utility::IsAnyWindowDelayed()) return;
  // Comes after the check, so a refused tap doesn't touch slow motion. OnButtonClickResume sends
  // the counterpart.
  EventManager::slowMotionPaused();
  ClickSoundPlay();
  bool isEndless = InitController::instance->levelType == LevelType::TankModeEndless;
  const auto& pause = isEndless ? WindowHandler::TankEndlessPause : WindowHandler::Pause;
  WindowManager::CreateWindowImmediate(pause.AsBase(), [](Component& window) {
    // An event can forbid restarting; its levels then get the pause window without that button.
    if (EventInPlay() && !EventInPlay()->restartAvailable)
      window.Get<IPauseWindow>()->SetButtonActive(IPauseWindow::Buttons::Restart, false);
  });
}

void UIBase::OnButtonClickResume() {
  // A window still on its way in can't be resumed from, so slow motion and the window are left as
  // they are.
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  EventManager::slowMotionUnpaused();
  HideWindow(false);
  // The adverts object may be missing, and resuming must work without it.
  if (Start_Ads::instance) Start_Ads::instance->Hide_Small_Baner(false);
}

void UIBase::OnButtonPressed() {
  for (const Touch& touch : Input::Touches()) {
    // Passes over touches that began earlier or lie beside the interface; the first that fits is
    // reported with its finger, and the search ends.
    if (touch.phase != TouchPhase::Began || !Touchables::IsOverInterface(touch.finger)) continue;
    InitController::instance->GuiPressed(touch.finger);
    break;
  }
  InitController::instance->GuiPressed(-1);
}

void UIBase::OnButtonReleased() { InitController::instance->EndTouch(); }
