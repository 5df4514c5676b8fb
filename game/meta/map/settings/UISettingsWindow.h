/*
 * Declares the settings window, with the scene objects it switches, its tap handlers and the
 * private methods that draw each state. Handlers for outside events are added in OnEnabled and
 * removed in OnDisabled, both through Listen. The drawing methods for aiming, sound and music also
 * flip a field for the next tap, so they are not plain refreshes and an extra call would upset the
 * switch.
 */
#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Text;
class Toggle;
namespace View {
class TogglableImage;
}

namespace UICanvas::Window {

// The button of one way to sign in.
struct AuthServiceButotns {
  // The id by which GetAuthServiceButotn finds an entry; it should be unique, as the first match
  // is returned.
  std::string providerId;
  Ref<Button> btnAuthService;
  Ref<Image> checkMark, errorMark;
  RECORD(providerId, btnAuthService, checkMark, errorMark)
};

// The player's switches, each saved at once, and the ways to language, information and the services of the device.
class UISettingsWindow : public AWindowBase {
 public:
  // Each list needs at least two entries, as they are read with at(0) and at(1).
  std::vector<Ref<SceneObject>> aimStates, cloudStates;  // off, on
  std::vector<Ref<SceneObject>> inversionStates;         // on, off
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
  void OnDisabled() override { Listen(false); }

 protected:
  void InternalBack() override { HideWindow(false); }

 private:
  void Listen(bool listens);
  void SetUpMoreGames();
  void SetAimingState();
  void SetSoundState();
  // Pass true only for a tap: it lets music that was switched on start playing, while false draws
  // the switch without starting anything.
  void SetMusicState(bool isButton);
  void SetInversionState();
  void SetCloudState();
  void SetWeatherState();
  void SetHandState();
  void CheckNotificationsState();
  void PlayGamesEvent();
  void PlayGamesConnecting() { AllowServiceButtons(false); }
  void AllowServiceButtons(bool allowed);
  void FacebookLogin();
  void FacebookLogout();
  void SetLanguageIcon() { PlayGamesEvent(); }
  void SaveGameLoaded();
  // Follows the player's choice of a save, which OnLoadGameClicked opened.
  void SaveGameSelected() { LoadWindow("LoadGame"); }
  bool RequireSignIn(const std::string& origin);

  // Once a state is shown, these hold what the next tap makes of it.
  int aimingEnable = 1;
  // Each tap saves the waiting value first and then redraws, which flips it. A change to one step
  // needs a change to the other.
  bool isSoundEnable = true, isMusicEnable = false;
};

}  // namespace UICanvas::Window
