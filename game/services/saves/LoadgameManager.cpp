/*
 * Leads the player through loading a saved game: a loading screen with a timeout, then a window
 * that offers the snapshot. Sign-in and scene events come in through Listen. ShowLoadingScreen
 * starts the countdown, and the load ends with data, a sign-in without data, a cancel or the
 * timeout. The flags sort out late events: isTimeout discards data that arrives after a cancel or
 * timeout, and IsRemoteDataLoaded keeps a new loading screen away while the snapshot window is
 * open. Where the account or cloud holds no snapshot, autosave is switched on.
 */
#include "game/services/saves/LoadgameManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/cloud/UILoadSavedGame.h"
#include "game/meta/map/signin/UIFirstEntryAuthRecommend.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/config/RemoteConfigurator.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/services/saves/ios/ZELK_GameCenter.h"
#include "game/services/saves/ios/ZELK_iCloudSaved.h"
#include "game/services/saves/snapshot/JSONSerializer.h"
#include "game/services/saves/snapshot/SavegameData.h"
#include "game/services/saves/windows/OpenOverAll.h"
#include "game/services/saves/windows/UILoadingGameScreen.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"

using UICanvas::Window::UILoadingGameScreen;

namespace {
constexpr float secondsBeforeCancel = 6;
constexpr const char* errorWindowName = "LoadingGameError";

bool AreSavedGamesOn() { return RemoteConfigurator::GetBool("AutosavegameEnabled", true); }

// Returns null for text that is no snapshot, whether the parser gives nothing or throws, so the
// caller has one case to check.
std::shared_ptr<Model::SavegameData> ParseSnapshot(const std::string& text) {
  try {
    auto data = Model::JSONSerializer<Model::SavegameData>().ParseString(text);
    return data ? std::make_shared<Model::SavegameData>(std::move(*data)) : nullptr;
  } catch (const std::exception&) {
    return nullptr;
  }
}

// What the service answers comes at any moment.
void HideOnceOpened(AWindowBase& window) {
  window.WhenOpened([&window] { window.HideWindow(true); });
}

void ShowTimeoutError() {
  WindowManager::CreateWindowImmediate(WindowHandler::Info, [](UIInfoWindow& window) {
    OpenOverAll(window);
    // The name lets ShowLoadingScreen find this window and hide it when a new load begins.
    window.object.SetName(errorWindowName);
    window.SetHeaderText(LocalizationManager::GetTextByKey("ErrorName_1"));
    window.SetText(LocalizationManager::GetTextByKey("ErrorPVP_7"));
  });
}
}  // namespace

void LoadgameManager::OnCreated() {
  Scenes::Keep(object);
  // Nothing below clears IsCanceledLoadingSave again, so after a cancel ShowLoadingScreen goes on
  // refusing.
  IsLoadingScreenActive = IsCanceledLoadingSave = IsRemoteDataLoaded = false;
}

// Adding and removing run through the same list, so a handler added here is also removed. A new
// event needs one entry only.
void LoadgameManager::Listen(bool listens) {
  auto follow = [&](auto& event, auto handler) {
    if (listens)
      event.Add(this, handler);
    else
      event.Remove(this, handler);
  };
  auto followHub = [&](GameEventType type, auto handler) {
    listens ? EventManager::AddListener(type, this, handler) : EventManager::RemoveListener(type, this, handler);
  };
  using enum GameEventType;
  follow(EventManager::pGamesConnectionStarted, &LoadgameManager::OnPlayerConnectingToServices);
  follow(EventManager::pGamesAutoConnectionCompleted, &LoadgameManager::OnPlayerAuthenticated);
  follow(EventManager::pGamesConnectionCompleted, &LoadgameManager::OnPlayerConnectionCompleted);
  follow(Scenes::loaded, &LoadgameManager::ChangedActiveScene);
  followHub(ON_AUTH_STARTED, &LoadgameManager::OnAuthStarted);
  for (auto type : {ON_MAIL_SENDED, ON_AUTH_LOGIN_FAILED, ON_AUTH_LINK_SUCCESS})
    followHub(type, &LoadgameManager::OnAuthEnded);
  for (auto type : {ON_AUTH_LOGIN_SUCCESS, ON_EMAIL_VERIFIED}) followHub(type, &LoadgameManager::OnUserAuthenticated);
}

void LoadgameManager::ShowLoadingScreen() {
  if (IsActiveScene(SceneIndex::InitScene) || IsCanceledLoadingSave || !AreSavedGamesOn()) return;
  if (IsLoadingScreenActive || IsRemoteDataLoaded) return;
  startMoment = Time::real;
  IsLoadingScreenActive = true;
  // Otherwise the data for this load would be dropped because an earlier one had timed out.
  isTimeout = false;
  if (Ref<SceneObject> error = SceneObject::FindInScenes(errorWindowName)) HideOnceOpened(*error->Get<UIInfoWindow>());
  // The member is set only once a screen has opened. A load begun again before that creates a
  // second screen, and OnScreenOpened keeps one and hides the other.
  if (!loadingScreen)
    WindowManager::CreateWindowImmediate(
        WindowHandler::LoadingGameScreen, [self = Ref(this)](UILoadingGameScreen& screen) {
          OpenOverAll(screen);
          screen.Opened.Add(self, [self, &screen](IWindow&) { self->OnScreenOpened(screen); });
        });
  // The countdown of an earlier load would otherwise end this one too soon.
  timeoutRoutine.Stop();
  timeoutRoutine = StartRoutine(CheckTimeoutTime());
}

// While it opened, the load may have ended, or ended and begun again with a screen of its own.
void LoadgameManager::OnScreenOpened(UILoadingGameScreen& screen) {
  screen.SetProgress(0.25f, 2.5f);
  if (!IsLoadingScreenActive || loadingScreen) return screen.HideWindow(true);
  loadingScreen = &screen;
  screen.cancelButton->clicked.Add(this, &LoadgameManager::Cancel);
}

void LoadgameManager::Cancel() {
  HideScreenAndResetTimeout();
  // With isTimeout set, OnRemoteDataLoaded ignores data that still arrives after the cancel.
  isTimeout = IsCanceledLoadingSave = true;
  GameMessages::OnCancelLoadSavedGame(static_cast<float>(Time::real - startMoment));
  EventManager::TriggerEvent(GameEventType::ON_USER_CANCEL_LOGIN_PROCESS);
}

Routine LoadgameManager::CheckTimeoutTime() {
  co_await Seconds(secondsBeforeCancel);
  if (loadingScreen) loadingScreen->EnableCancelButton();
  // The two waits add up to timeoutLoadingScreen. If that were 30 seconds, 6 would pass before the
  // cancel button is enabled and 24 after it.
  co_await Seconds(timeoutLoadingScreen - secondsBeforeCancel);
  GameMessages::SendMessage("[Loading FS Account] Connection timeout", false, false);
  GameMessages::ConnectionTimeout();
  EventManager::TriggerEvent(GameEventType::ON_LOGIN_TIMEOUT);
  isTimeout = true;
  // Hides without stopping the countdown, because timeoutRoutine is this very routine.
  HideLoadingScreen();
  ShowTimeoutError();
  GameMessages::SendAnalyticsEvent("Auth_Failed", {{"provider", ""},
                                                   {"errorType", ""},
                                                   {"error", "Timeout"},
                                                   {"Amount", timeoutLoadingScreen},
                                                   {"Level_index", InitController::instance->currentMapLevel}});
}

void LoadgameManager::HideLoadingScreen() {
  // A screen that is still opening is not in loadingScreen yet. OnScreenOpened finds this flag
  // false and hides it then.
  IsLoadingScreenActive = false;
  // The member is emptied before the window is hidden, so whatever the hiding sets off finds no
  // screen here.
  if (Ref<UILoadingGameScreen> screen = std::exchange(loadingScreen, nullptr)) screen->HideWindow(true);
}

void LoadgameManager::HideScreenAndResetTimeout() {
  HideLoadingScreen();
  timeoutRoutine.Stop();
}

void LoadgameManager::OnRemoteDataLoaded(const std::optional<std::string>& jsonString, const std::string& passData) {
  if (isTimeout) return;
  if (auto recommendation = UIFirstEntryAuthRecommend::ActiveWindow) HideOnceOpened(*recommendation);
  // From here on the player may take any length of time over the choice.
  timeoutRoutine.Stop();
  auto data = ParseSnapshot(jsonString.value_or(""));
  if (!data) {
    HideLoadingScreen();
    // In the message, -1 means that there was no text at all, and 0 that the text was empty.
    int length = jsonString ? static_cast<int>(jsonString->size()) : -1;
    return GameMessages::SendMessage("[Load GP Account] Error loading RD. JSON: " + std::to_string(length), false,
                                     false);
  }
  // iosSelectOpened keeps OnAuthenticate from offering another snapshot later. Closing the window
  // resets IsRemoteDataLoaded but not this one.
  IsRemoteDataLoaded = iosSelectOpened = true;
  WindowManager::CreateWindowImmediate(WindowHandler::LoadSavedGame, [=, self = Ref(this)](UILoadSavedGame& window) {
    OpenOverAll(window);
    window.Opening.Add(self, [=, &window](IWindow&) { window.OnRemoteDataLoaded(data, passData); });
    // The screen behind it has no timeout any more.
    window.Closing.Add(self, [self](IWindow&) {
      IsRemoteDataLoaded = false;
      self->HideLoadingScreen();
    });
  });
  TutorialManager::Instance().HideFinger();
}

void LoadgameManager::OnSelfDataLoaded(const std::string& /*userId*/, const UserData& userData) {
  // An account without data leaves nothing to choose between, so autosaving can begin at once.
  if (userData.contains("Data")) {
    OnRemoteDataLoaded(userData.at("Data"), userData.contains("BattlePassData") ? userData.at("BattlePassData") : "");
    Saved::SetInt("AuthReward", 1);
  } else {
    AutosavegameManager::EnableAutoSave();
  }
  if (loadingScreen) loadingScreen->SetProgress(1, 0.1f);
  // The wait runs on the real clock, so a slowed or stopped game time does not stretch it.
  CallAfter(0.2f, Clock::Real, this, [this] { HideLoadingScreen(); });
  timeoutRoutine.Stop();
}

Routine LoadgameManager::CheckCountry() {
  // The instance and its handler may appear later than this object, and the next line uses both
  // unchecked.
  co_await Until([] { return ZELK_iCloudSaved::instance && ZELK_iCloudSaved::instance->GameCenterHandler; });
  ZELK_iCloudSaved::instance->GameCenterHandler->GCUserAuthenticated.Add(this, &LoadgameManager::OnAuthenticate);
}

void LoadgameManager::OnAuthenticate(const std::string& result) {
  if (AutosavegameManager::IsAutoSaveEnabled() || iosSelectOpened || result != ZELK_GameCenter::authenticated) return;
  std::string text = ZELK_iCloudSaved::Instance().ICloud_Read();
  if (text.empty()) return AutosavegameManager::EnableAutoSave();
  OnRemoteDataLoaded(text, "");
}

// The game service brings no snapshot, so nothing is left to wait for.
void LoadgameManager::OnPlayerAuthenticated() {
  // While the snapshot window is open, the loading screen stays behind it and goes when that
  // window closes.
  if (!IsLoadingScreenActive || IsRemoteDataLoaded) return;
  HideScreenAndResetTimeout();
  EventManager::pGamesLoadgameActionsFinished();
}

void LoadgameManager::OnPlayerConnectionCompleted() {
  // With autosave still off the screen stays, since a snapshot may yet arrive.
  if (AutosavegameManager::instance && AutosavegameManager::IsAutoSaveEnabled()) HideScreenAndResetTimeout();
}

void LoadgameManager::OnUserAuthenticated(const Hashtable&) {
  // Goes on only when both autosave and the saved games setting are off, as no snapshot is then
  // awaited.
  if (!AutosavegameManager::instance || AutosavegameManager::IsAutoSaveEnabled() || AreSavedGamesOn()) return;
  HideLoadingScreen();
  EventManager::pGamesLoadgameActionsFinished();
}

// No error interrupts a fight. The screen has gone with its scene, and must not go on locking the menu's buttons.
void LoadgameManager::ChangedActiveScene(const std::string& scene) {
  using enum SceneIndex;
  for (SceneIndex fight : {SingleScene, LevelScene, MultiplayerScene, ChristmasLevelScene})
    if (scene == ToText(fight)) HideScreenAndResetTimeout();
}
