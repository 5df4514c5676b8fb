#pragma once
#include "runtime/object/SceneObject.h"

enum class SceneIndex : int;
enum class WindowName : int;

ENUM(WindowState, Close, Open, Opening)

// The base of windows and displays: the plain way to spring up and to shrink away, windows by their names, and what
// buttons lead to. The motions need an image on this object, which fades, and a panel as its first child, which pops.
// Content binds buttons by name: "onClick": [{ "operation": "OnButtonClickNexLevel" }]
class UIBase : public Component {
 public:
  static constexpr float targetFadeAlpha = 0.78125f;  // of the background behind every window

  float animationShowDuration = 1;
  float animationHideDuration = 0.25f;
  Ref<SceneObject> mainCanvas, window;  // for derived classes
  FIELDS(UIBase, Component, animationShowDuration, animationHideDuration, mainCanvas, window)

  std::function<void()> windowClosedCallback;  // called when it begins to shrink
  float LastShowDuration = 0;
  float AnimationShowDuration() const { return animationShowDuration; }
  float AnimationHideDuration() const { return animationHideDuration; }

  // All in real time. The background always fades to targetFadeAlpha.
  virtual void ShowWindow(float fadeValue, float showDuration, float showDelay);
  virtual void EnableWindowFade(float fadeValue, float showTime);
  virtual void HideWindow(bool isForcibly);  // and destroy it
  void OnWindowClosed() { OnClosed(); }
  bool IsTopmostWindow() const;

  virtual void ClickSoundPlay();
  void PurchaseSound();
  void NoMoneySound();

  // Opens it over whatever is open. Unless forced, the request is dropped while any window moves.
  static void LoadWindow(const std::string& name, std::function<void(Ref<SceneObject>)> callbackWindowInstantiated = {},
                         bool forcibly = false, std::function<void()> callbackWindowClosed = {});
  static void ShowDialogWindow(const std::string& title, const std::string& description,
                               std::function<void()> acceptCallback, std::function<void()> discardCallback);
  // A copy of a window's template that the manager knows nothing of.
  static Ref<SceneObject> GetWindowCanvas(const std::string& name);
  static void HideAllWindows();

  static void AddOpenedWindow(const std::string& name);  // with the sound of an opening window
  static void RemoveOpenedWindow(const std::string& name);
  static std::string GetLastOpenedWindow();  // empty when there is none

  static WindowState windowsState();
  static int amountWindowOpen();  // the modal ones
  static bool IsWindowOpening();  // or closing, or about to come
  static bool isWindowOpening() { return IsWindowOpening(); }

  static inline std::vector<std::string> openedWindows;
  static inline bool isOpenDonatPanel = false, isOpenOfferPanel = false, isHelpWindowOpened = false;
  static inline int projectileTutorialForceSlot = 999;  // the slot that a tutorial insists on; 999: none

  // What buttons are bound to (handlers/). Windows and scenes:
  virtual void OnButtonClickCloseWindow();
  virtual void OnButtonClickCloseWindowForcibly();
  virtual void OnButtonClickGoToScene(const std::string& sceneName);
  virtual void OnButtonClickBackMapScene();  // to the scene that led here
  void OnButtonClickReturnToLastScene() { ReturnToPreviousScene(); }
  void ReturnToPreviousScene();
  virtual void OnButtonClickUniversalExitLevel();  // the same, and the end of a bonus level
  void OnButtonClickExitBonusLevel();
  virtual void OnButtonClickMainMenu();
  void OnButtonClickCampaign();
  virtual void OnButtonClickShop();
  void OnButtonClickPlay();  // the level that was opened last
  void OnButtonClickExitGame();

  // Levels:
  virtual void OnButtonClickRestart();
  void OnButtonClickRestartSingleMode();
  virtual void OnButtonClickNexLevel();
  void OnButtonClickIncrementLevel();  // only chooses it
  virtual void OnButtonClickPause();
  void OnButtonClickResume();
  void OnButtonPressed();  // a finger on a control must not aim
  void OnButtonReleased();

  // Offers and rewards:
  void OnButtonClickGoToShop();
  void OnButtonClickGoToShopCallback(std::function<void()> onAgree, std::function<void()> onDiscard);
  virtual void LoadSpecialOfferWindow();
  void LoadSpecialNoAdsOfferWindow();
  void LoadBonusIAPOpenedWindow();
  void LoadIAPOfferWindow();
  void LoadAdIAPOfferWindow(bool isOpenFromUI);
  void OnButtonClickWheelFortuneOpen(bool isForcibly);
  void ShowDailyRewardCalendar(bool isForcibly);
  void OnButtonClickRewardVideo();
  void OnButtonClickBuyNoAds();

  // Settings:
  void OnButtonClickSettings();
  void OnButtonClickLanguage();
  void OnButtonClickInformation();
  void OnButtonClickInformationCommunity();
  void OnButtonClickWithdrawContent();
  void OnButtonClickExit();
  void OnButtonClickOffNotifications();
  void OnButtonClickOffNotificationsConfirm();
  virtual void OpenRateWindow();
  virtual void OnButtonClickRateGame();

  // The maker's pages:
  void OnButtonClickTwetter();
  void OnButtonClickFacebook();
  void OnButtonClickGooglePlus();
  void OnButtonClickVK();
  void OnButtonClickDiscord();
  void OnButtonClickMoreGames();
  void OnButtonClickMailSupport();

  // Services:
  void OnButtonClickFacebookLogin();
  void OnButtonClickFacebookLogout();
  void OnButtonClickFacebookInvite();
  void OnButtonClickFacebookShare();
  virtual void OnButtonClickShare();
  void OnButtonClickSignOut();
  void SavegameLoadConfirm(bool answer);
  void SaveGameConfirm(bool answer);
  void OnButtonClickAchievements() {}
  virtual void OnButtonLeaderboardClick() {}
  virtual void OnOldLeaderboardClick() {}

  // For testers:
  void OnButtonClickAddMoney();
  void OnButtonClickClearPlayerPrefs();

  // As OPERATIONS does it, in two lists: there are more of them than one can hold.
#define UIBASE_OPERATIONS(...) list.Add(#__VA_ARGS__, {OPERATION_EACH(__VA_ARGS__)})
  template <class List>
  static void EachOperation(List& list) {
    UIBASE_OPERATIONS(HideWindow, ClickSoundPlay, OnButtonClickCloseWindow, OnButtonClickCloseWindowForcibly,
                      OnButtonClickGoToScene, OnButtonClickBackMapScene, OnButtonClickReturnToLastScene,
                      ReturnToPreviousScene, OnButtonClickUniversalExitLevel, OnButtonClickExitBonusLevel,
                      OnButtonClickMainMenu, OnButtonClickCampaign, OnButtonClickShop, OnButtonClickPlay,
                      OnButtonClickExitGame, OnButtonClickRestart, OnButtonClickRestartSingleMode,
                      OnButtonClickNexLevel, OnButtonClickIncrementLevel, OnButtonClickPause, OnButtonClickResume,
                      OnButtonPressed, OnButtonReleased, OnButtonClickGoToShop, LoadSpecialOfferWindow,
                      LoadSpecialNoAdsOfferWindow, LoadBonusIAPOpenedWindow, LoadIAPOfferWindow, LoadAdIAPOfferWindow,
                      OnButtonClickWheelFortuneOpen, ShowDailyRewardCalendar, OnButtonClickRewardVideo);
    UIBASE_OPERATIONS(OnButtonClickBuyNoAds, OnButtonClickSettings, OnButtonClickLanguage, OnButtonClickInformation,
                      OnButtonClickInformationCommunity, OnButtonClickWithdrawContent, OnButtonClickExit,
                      OnButtonClickOffNotifications, OnButtonClickOffNotificationsConfirm, OpenRateWindow,
                      OnButtonClickRateGame, OnButtonClickTwetter, OnButtonClickFacebook, OnButtonClickGooglePlus,
                      OnButtonClickVK, OnButtonClickDiscord, OnButtonClickMoreGames, OnButtonClickMailSupport,
                      OnButtonClickFacebookLogin, OnButtonClickFacebookLogout, OnButtonClickFacebookInvite,
                      OnButtonClickFacebookShare, OnButtonClickShare, OnButtonClickSignOut, SavegameLoadConfirm,
                      SaveGameConfirm, OnButtonClickAchievements, OnButtonLeaderboardClick, OnOldLeaderboardClick,
                      OnButtonClickAddMoney, OnButtonClickClearPlayerPrefs);
  }
#undef UIBASE_OPERATIONS

 protected:
  virtual void OnOpeningStarts() {}
  virtual void OnWindowOpened() {}  // just before OnOpened, after the plain motion only
  virtual void OnOpened() {}
  virtual void OnClosingStarts() {}
  virtual void OnClosed() {}

  virtual Routine ShowWindowRoutine(float fadeValue, float showTime, float showDelay);
  bool IsShowRoutineRunning() const { return showRoutine.IsRunning(); }
  // Special offers leave the game as they found it.
  virtual bool ResumesGameWhenHidden() const { return true; }

  Vector3 backgroundPanelScale;  // as it was designed

 private:
  void Shrink();
  void SilenceAndClick();
  void UnpauseAndGoTo(SceneIndex scene);
  void ClickAndOpen(WindowName name);
  void VisitSocialPage(const std::string& address, const std::string& service);
  static void PlayInterfaceSound(const std::string& name);

  RoutineHandle showRoutine;
};
