#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/object/SceneObject.h"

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

  // Least form: of the button handlers, those that close a window and lead through the campaign (UIBaseButtons.cpp).
  virtual void OnButtonClickCloseWindow();
  virtual void OnButtonClickCloseWindowForcibly();
  virtual void OnButtonClickGoToScene(const std::string& sceneName);
  void OnButtonClickPlay();  // the level that was opened last
  virtual void OnButtonClickRestart();
  virtual void OnButtonClickNexLevel();
  virtual void OnButtonClickMainMenu();
  virtual void OnButtonClickBackMapScene();        // to the scene that led here
  virtual void OnButtonClickUniversalExitLevel();  // the same, and the end of a bonus level
  virtual void OnButtonClickPause();
  void OnButtonClickResume();
  OPERATIONS(Component, HideWindow, ClickSoundPlay, OnButtonClickCloseWindow, OnButtonClickCloseWindowForcibly,
             OnButtonClickGoToScene, OnButtonClickPlay, OnButtonClickRestart, OnButtonClickNexLevel,
             OnButtonClickMainMenu, OnButtonClickBackMapScene, OnButtonClickUniversalExitLevel, OnButtonClickPause,
             OnButtonClickResume)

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
  void GoTo(SceneIndex scene);
  void GoToLevel(int levelIndex);
  static void ReturnToPreviousScene();
  static void PlayInterfaceSound(const std::string& name);

  RoutineHandle showRoutine;
};
