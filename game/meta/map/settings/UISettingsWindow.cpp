/*
 * Draws the settings window and carries out its taps. On creation the settings are read from their
 * stores, and for each switch one of two scene objects is shown; a tap changes the store and then
 * calls the same drawing method. Aiming, sound and music also keep a field that the drawing method
 * flips, so for these three the drawing must run once per change. While the window is enabled,
 * events about saved games, sign-in, language and notifications redraw the parts they touch.
 */
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/weather/WeatherManager.h"
#include "game/meta/map/FacebookManager.h"
#include "game/meta/map/windows/UIInfoRetry.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/services/config/RemoteConfig.h"
#include "game/services/consent/CloudControlModule.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "game/tutorials/legacy/TutorialType.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window {

// The button of one way to sign in.
struct AuthServiceButotns {
  std::string providerId;
  Ref<Button> btnAuthService;
  Ref<Image> checkMark, errorMark;
  RECORD(providerId, btnAuthService, checkMark, errorMark)
};

// The player's switches, each saved at once, and the ways to language, information and the services of the device.
class UISettingsWindow : public AWindowBase {
 public:
  // Both lists are read with at(0) and at(1) while the window is being created, so a list with
  // fewer than two entries throws.
  std::vector<Ref<SceneObject>> aimStates, cloudStates;  // off, on
  // The order is the reverse of the two lists above: entry 0 is the object shown while inversion
  // is on.
  std::vector<Ref<SceneObject>> inversionStates;         // on, off
  // Both objects of a pair must be set, since ShowOneOf uses them without a null test.
  Ref<SceneObject> soundEnable, soundDisable, musicEnable, musicDisale, notificationEnabled, notificationDisabled;
  Ref<SceneObject> weatherEnable, weatherDisable, handLeft, handRight;
  // A template may leave out all that follows.
  Ref<Text> googleServiceStateTxt, facebookStateTxt;
  Ref<View::TogglableImage> googleServiceToggle, facebookToggle;
  Ref<Button> googleServiceButton, savegameButton, loadgameButton, moreGames;
  Ref<Toggle> moraGamesToggle;
  std::vector<Ref<SceneObject>> allButtons, androidObjects, iosObjects;
  std::vector<AuthServiceButotns> authPanelButtons;
  FIELDS(UISettingsWindow, AWindowBase, aimStates, cloudStates, inversionStates, soundEnable, soundDisable, musicEnable,
         musicDisale, notificationEnabled, notificationDisabled, weatherEnable, weatherDisable, handLeft, handRight,
         googleServiceStateTxt, facebookStateTxt, googleServiceToggle, facebookToggle, googleServiceButton,
         savegameButton, loadgameButton, moreGames, moraGamesToggle, allButtons, androidObjects, iosObjects,
         authPanelButtons)

  void OnButtonClickAiming();
  void OnButtonClickInversion();
  void OnButtonClickChooiceHand();
  void OnButtonClickCloudState();
  void ToggleWeatherEnabling();
  void OnButtonClickSound();
  void OnButtonClickMusic();
  void OnLoadGameClicked();
  void OnSaveGameClicked();
  void OnButtonClickGooglePlayService() { ClickSoundPlay(); }
  void OnButtonClickAuthInfoWindow();
  void FacebookButtonClick();
  void IOSRestorePurchases() {}
  OPERATIONS(AWindowBase, OnButtonClickAiming, OnButtonClickInversion, OnButtonClickChooiceHand,
             OnButtonClickCloudState, ToggleWeatherEnabling, OnButtonClickSound, OnButtonClickMusic, OnLoadGameClicked,
             OnSaveGameClicked, OnButtonClickGooglePlayService, OnButtonClickAuthInfoWindow, FacebookButtonClick,
             IOSRestorePurchases)

  const AuthServiceButotns* GetAuthServiceButotn(const std::string& provider) const;
  bool IsInternetReachable(std::function<void()> onRetry);  // if not, it offers to try again

  void OnCreated() override;
  void OnEnabled() override;
  // Takes off the handlers that OnEnabled added, through the same list in Listen.
  void OnDisabled() override { Listen(false); }

 protected:
  void InternalBack() override { HideWindow(false); }

 private:
  void Listen(bool listens);
  void SetUpMoreGames();
  void SetAimingState();
  void SetSoundState();
  void SetMusicState(bool isButton);
  void SetInversionState();
  void SetCloudState();
  void SetWeatherState();
  void SetHandState();
  void CheckNotificationsState();
  void PlayGamesEvent();
  // Locks the service buttons until PlayGamesEvent runs and unlocks them.
  void PlayGamesConnecting() { AllowServiceButtons(false); }
  void AllowServiceButtons(bool allowed);
  void FacebookLogin();
  void FacebookLogout();
  // A new language means new words for SignIn and SignOut, so the method that looks them up runs
  // again.
  void SetLanguageIcon() { PlayGamesEvent(); }
  void SaveGameLoaded();
  void SaveGameSelected() { LoadWindow("LoadGame"); }
  bool RequireSignIn(const std::string& origin);

  // Once a state is shown, these hold what the next tap makes of it.
  int aimingEnable = 1;
  // OnCreated replaces these defaults with the stored states. If sound is stored as on,
  // SetSoundState shows it as on and leaves false here, which is what the next tap saves.
  bool isSoundEnable = true, isMusicEnable = false;
};

namespace {
using Grindle::Assets::Scripts::Analytics::Analytics;
using Logic::Global::DataManager;
using Logic::Global::WeatherManager;

// Sets both objects each time, so exactly one is active whatever was shown before.
void ShowOneOf(bool isOn, Ref<SceneObject> on, Ref<SceneObject> off) {
  on->SetActive(isOn);
  off->SetActive(!isOn);
}

// The word names the action on offer and not the state: a signed-in player reads the SignOut text.
// Both targets may be null, and a caller that leaves out the picture changes the word alone.
void ShowSignIn(bool isSignedIn, Ref<Text> text, Ref<View::TogglableImage> picture = nullptr) {
  if (text) text->text = LocalizationManager::GetTextByKey(isSignedIn ? "SignOut" : "SignIn");
  if (picture) picture->SetButtonState(isSignedIn);
}
}  // namespace

void UISettingsWindow::OnCreated() {
  AWindowBase::OnCreated();
  RemoteConfig::ForceUpdate();
  // These three must be loaded before the drawing methods below, which show the value and then
  // flip it for the next tap.
  aimingEnable = DataManager::instance->GetAimingSettings();
  isSoundEnable = DataManager::GetSoundsState();
  isMusicEnable = DataManager::GetMusicState();
  SetAimingState();
  SetSoundState();
  // False because nobody tapped: opening the window must not start the background music again.
  // Music that is off is still stopped.
  SetMusicState(false);
  SetInversionState();
  SetCloudState();
  SetHandState();
  CheckNotificationsState();
  PlayGamesEvent();
  // PlayGamesEvent has just set the Facebook word but not its picture, which this call adds.
  ShowSignIn(FacebookManager::Instance().IsLoggedIn(), facebookStateTxt, facebookToggle);
  SetWeatherState();
  Closed.Add(Ref(this), [](IWindow&) { Analytics::Settings_closed(); });
  // The choice is fixed in code and doesn't ask the device: Android objects go on, iOS objects go
  // off.
  for (const Ref<SceneObject>& shown : androidObjects) shown->SetActive(true);
  for (const Ref<SceneObject>& hidden : iosObjects) hidden->SetActive(false);
  SetUpMoreGames();
}

void UISettingsWindow::OnEnabled() {
  AWindowBase::OnEnabled();
  Listen(true);
}

// One list serves both for adding and for removing, so a handler entered here is also taken off
// when the window is disabled.
void UISettingsWindow::Listen(bool listens) {
  // The lambda fits only events without arguments and handlers without parameters; an event that
  // carries data needs its own Add and Remove.
  auto follow = [&](Event<>& event, void (UISettingsWindow::*handler)()) {
    if (listens)
      event.Add(this, handler);
    else
      event.Remove(this, handler);
  };
  follow(EventManager::languageChange, &UISettingsWindow::SetLanguageIcon);
  follow(EventManager::savegameLoaded, &UISettingsWindow::SaveGameLoaded);
  // The end of connecting and a completed sign-in share one handler, which redraws the state and
  // unlocks the buttons that the start of connecting locked.
  follow(EventManager::pGamesConnectionCompleted, &UISettingsWindow::PlayGamesEvent);
  follow(EventManager::notificationChanged, &UISettingsWindow::CheckNotificationsState);
  follow(EventManager::savegameSelected, &UISettingsWindow::SaveGameSelected);
  follow(EventManager::pGamesAuthenticated, &UISettingsWindow::PlayGamesEvent);
  follow(EventManager::pGamesConnectionStarted, &UISettingsWindow::PlayGamesConnecting);
  follow(EventManager::facebookLogin, &UISettingsWindow::FacebookLogin);
  follow(EventManager::facebookLogout, &UISettingsWindow::FacebookLogout);
}

// Button and toggle work as a pair: if either is missing, no handler is added to the other.
void UISettingsWindow::SetUpMoreGames() {
  if (!moreGames || !moraGamesToggle) return;
  moreGames->clicked.Add(Ref(this), [this] {
    ClickSoundPlay();
    moraGamesToggle->SetOn(true);
  });
  // The new value is ignored, so the buttons return to full scale whether the toggle went on or
  // off.
  moraGamesToggle->changed.Add(Ref(this), [this](bool) {
    for (const Ref<SceneObject>& button : allButtons) button->transform.SetLocalScale({1, 1, 1});
  });
}

// SetAimingSetting is given no value, while SetAimingState shows the one already waiting in
// aimingEnable. Field and store must therefore start from the same state, which is why OnCreated
// and SaveGameLoaded read the field from the store.
void UISettingsWindow::OnButtonClickAiming() {
  ClickSoundPlay();
  DataManager::instance->SetAimingSetting();
  SetAimingState();
  // Written on each tap, whichever way aiming was switched.
  Saved::SetInt(ToText(SaveKey::AIMING_HELPER_WINDOW_CLOSE), 1);
  // Asks the store and not aimingEnable, because SetAimingState has already flipped the field to
  // the value for the next tap.
  if (DataManager::instance->GetAimingSettings() == 1) GameMessages::AimEnabled();
  Analytics::Settings_btn_click(Analytics::SettingsButtonName::Aiming);
}

// No field is kept for inversion. The store must change first, as SetInversionState reads it back
// to choose the object.
void UISettingsWindow::OnButtonClickInversion() {
  ClickSoundPlay();
  DataManager::instance->ChangeControlInversion();
  SetInversionState();
  Analytics::Settings_btn_click(Analytics::SettingsButtonName::ControlInversion);
}

void UISettingsWindow::OnButtonClickChooiceHand() {
  ClickSoundPlay();
  DataManager::instance->ChangeControlHand();
  SetHandState();
  Analytics::Settings_btn_click(Analytics::SettingsButtonName::ControlHand);
}

void UISettingsWindow::OnButtonClickCloudState() {
  ClickSoundPlay();
  // Has to come before SetCloudState, which asks the module for the state it should show.
  CloudControlModule::ChangeCloudState();
  SetCloudState();
}

void UISettingsWindow::ToggleWeatherEnabling() {
  ClickSoundPlay();
  // Inverts what the manager holds now, so the window has no copy that could fall behind.
  WeatherManager::Instance().SetIsWeatherEnabled(!WeatherManager::Instance().IsWeatherEnabled());
  SetWeatherState();
}

void UISettingsWindow::OnButtonClickSound() {
  ClickSoundPlay();
  // The field already holds the wanted state and must be saved before SetSoundState flips it. With
  // sound on it is false: false is saved, the sound is muted, and the field becomes true. In the
  // other order true would be stored while the sound is muted.
  DataManager::instance->SaveSoundState(isSoundEnable);
  SetSoundState();
  Analytics::Settings_btn_click(Analytics::SettingsButtonName::Sound);
}

void UISettingsWindow::OnButtonClickMusic() {
  ClickSoundPlay();
  DataManager::instance->SaveMusicState(isMusicEnable);
  // True lets the background music start at once if this tap switched it on.
  SetMusicState(true);
  Analytics::Settings_btn_click(Analytics::SettingsButtonName::Music);
}

void UISettingsWindow::SetAimingState() {
  // Only 1 counts as on; any other number shows the off object.
  ShowOneOf(aimingEnable == 1, aimStates.at(1), aimStates.at(0));
  Saved::SetInt("AimingSettingsEnable", aimingEnable == 1);
  // Prepares the next tap: 1 becomes 0, and 0 or any other number becomes 1. It stays last because
  // the lines above need the current value.
  aimingEnable = aimingEnable != 1;
}

void UISettingsWindow::SetSoundState() {
  ShowOneOf(isSoundEnable, soundEnable, soundDisable);
  // MuteSound takes the opposite sense, hence the negation, and it must read the field before the
  // flip.
  SoundsManager::instance->MuteSound(!isSoundEnable);
  isSoundEnable = !isSoundEnable;
}

// Off stops the music in either case. On starts it only after a tap; otherwise just the switch is
// drawn and playback is left as it is.
void UISettingsWindow::SetMusicState(bool isButton) {
  ShowOneOf(isMusicEnable, musicEnable, musicDisale);
  if (!isMusicEnable)
    SoundsManager::instance->StopMusic();
  else if (isButton)
    SoundsManager::BackgroundMusicStack.PlayBackgroundMusic(*SoundsManager::instance);
  isMusicEnable = !isMusicEnable;
}

// Reads the store and changes nothing, so unlike the aiming, sound and music methods it can be
// repeated at will.
void UISettingsWindow::SetInversionState() {
  ShowOneOf(DataManager::instance->IsInversionEnabled(), inversionStates.at(0), inversionStates.at(1));
}

void UISettingsWindow::SetCloudState() {
  // State 1 alone counts as on; any other value shows the off object.
  ShowOneOf(CloudControlModule::CloudState() == 1, cloudStates.at(1), cloudStates.at(0));
}

void UISettingsWindow::SetWeatherState() {
  ShowOneOf(WeatherManager::Instance().IsWeatherEnabled(), weatherEnable, weatherDisable);
}

void UISettingsWindow::SetHandState() { ShowOneOf(DataManager::instance->IsLeftHandControl(), handLeft, handRight); }

// The window has no tap handler for this setting, so the drawing is refreshed by the
// notificationChanged event and after a save is loaded.
void UISettingsWindow::CheckNotificationsState() {
  ShowOneOf(DataManager::instance->GetPlayerNotifications() == 1, notificationEnabled, notificationDisabled);
}

void UISettingsWindow::SaveGameLoaded() {
  // The field holds the opposite of what is shown, so it must be read again before SetAimingState;
  // otherwise loading a save would flip the switch.
  aimingEnable = DataManager::instance->GetAimingSettings();
  SetAimingState();
  SetInversionState();
  PlayGamesEvent();
  SetHandState();
  CheckNotificationsState();
}

void UISettingsWindow::PlayGamesEvent() {
  // Both the service and the user must report ready; with only one of them the player still sees
  // the SignIn text.
  ShowSignIn(PlayService_SavedGame::GetStatus_PlayService() && PlayService_SavedGame::GetStatus_PlayUser(),
             googleServiceStateTxt, googleServiceToggle);
  // Unlocks whether or not the player is signed in, so that he can try again after a connection
  // that came to nothing.
  AllowServiceButtons(true);
  ShowSignIn(FacebookManager::Instance().IsLoggedIn(), facebookStateTxt);
}

void UISettingsWindow::AllowServiceButtons(bool allowed) {
  // A template may lack some of these buttons, so null ones are passed over.
  for (Ref<Button> button : {googleServiceButton, savegameButton, loadgameButton})
    if (button) button->interactable = allowed;
}

// The event itself tells the state, so this and the logout handler don't ask FacebookManager.
void UISettingsWindow::FacebookLogin() { ShowSignIn(true, facebookStateTxt, facebookToggle); }
void UISettingsWindow::FacebookLogout() { ShowSignIn(false, facebookStateTxt, facebookToggle); }

// Draws nothing itself; the word and the picture change when the facebookLogin or facebookLogout
// event arrives.
void UISettingsWindow::FacebookButtonClick() {
  if (FacebookManager::Instance().IsLoggedIn())
    OnButtonClickFacebookLogout();
  else
    OnButtonClickFacebookLogin();
}

// Whether the player is signed in; if not, he is asked to.
bool UISettingsWindow::RequireSignIn(const std::string& origin) {
  // On false the sign-in window has already been loaded, so a caller has only to stop. The origin
  // goes into the message and has no effect on the answer.
  if (PlayService_SavedGame::GetStatus_PlayService()) return true;
  GameMessages::PlayGamesLoginProposeShowed(origin);
  LoadWindow("PlayGamesSignIn");
  return false;
}

void UISettingsWindow::OnLoadGameClicked() {
  ClickSoundPlay();
  if (!RequireSignIn("Load game")) return;
  // Opens the choice of saves only; the LoadGame window is loaded later, on the savegameSelected
  // event.
  PlayService_SavedGame::Instance().ShowSelectUI();
  GameMessages::LoadGameCliked();
}

void UISettingsWindow::OnSaveGameClicked() {
  ClickSoundPlay();
  if (!RequireSignIn("Save game")) return;
  LoadWindow("SaveGame");
  GameMessages::SaveGameClicked();
}

// Puts the reward in place of each percent sign, with no way to escape one: were the reward 50,
// "Get %!" would become "Get 50!" and "%%" would become "5050". Going char by char does no harm to
// UTF-8 text, where a percent sign can't be part of a longer letter.
void UISettingsWindow::OnButtonClickAuthInfoWindow() {
  std::string text;
  for (char letter : LocalizationManager::GetTextByKey("Auth_LoginRewardInfo"))
    text += letter == '%' ? std::to_string(GameConsts::rewardForAuthorization) : std::string(1, letter);
  Helper::ShowInfoWindow(LocalizationManager::GetTextByKey("Information"), text);
  ClickSoundPlay();
}

// Gives a pointer into authPanelButtons, which is good only until that list changes. An unknown
// provider gives null, and of two entries with the same id the first is found.
const AuthServiceButotns* UISettingsWindow::GetAuthServiceButotn(const std::string& provider) const {
  auto found = std::ranges::find(authPanelButtons, provider, &AuthServiceButotns::providerId);
  return found == authPanelButtons.end() ? nullptr : &*found;
}

bool UISettingsWindow::IsInternetReachable(std::function<void()> onRetry) {
  if (Device::HasNetwork()) return true;
  // The callback is captured by value, so it doesn't depend on this call's parameter when the
  // window is set up.
  WindowManager::CreateWindowImmediate(WindowHandler::InfoNoInternet,
                                       [onRetry](UIInfoRetry& window) { window.Initialize(onRetry); });
  return false;
}

}  // namespace UICanvas::Window
