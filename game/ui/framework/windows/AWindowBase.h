#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Graphic;
class Image;

namespace UIWindowManager::Windows {

// The base of every window. A new one needs three things: a class, a template and a line in WindowHandler.
//   class UIRateWindow : public AWindowBase {
//    public:
//     Ref<Text> title;  // from its template
//     FIELDS(UIRateWindow, AWindowBase, title)
//     int day = 0;      // from whoever opens it
//     void OnStart() override { title->text = "Day " + std::to_string(day); }
//   };
// The template extends "UI/Window" and lists what stands on its panel, as content/Prefabs/UI/Windows/Pause.json does.
// One that does nothing of its own uses this class as it is.
// Windows open by themselves, move in real time, and are gone once they are closed.
class AWindowBase : public UIBase {
 public:
  INNER_ENUM(State, Pending, Opening, Opened, Closing, Closed)

  float animationShowDuration = 1;
  float animationHideDuration = 0.25f;
  bool manualActivation = false;  // stays unseen until ShowWindow is called
  FIELDS(AWindowBase, UIBase, animationShowDuration, animationHideDuration, manualActivation)

  Event<AWindowBase&> Opening, Opened, Closing, Closed;

  // Each does nothing unless the window can do it now.
  void ShowWindow();
  void HideWindow();
  void Close() { OnButtonClickCloseWindow(); }
  void Back() { InternalBack(); }  // the back key
  virtual void OnButtonClickCloseWindow();
  void OnButtonClickResume();
  OPERATIONS(UIBase, OnButtonClickCloseWindow, OnButtonClickResume)

  bool IsOpened() const { return state == State::Opened; }
  bool IsInMotion() const;    // or about to open
  std::string ResourcesPath;  // of the template that it was made of

  // Dims what is behind the window. As long as it is there, queued windows wait.
  virtual Ref<Image> Background() const;

  // Whatever ends a window, all hear that it is closed. Derived classes use the event Closed.
  void OnDestroyed() final;

 protected:
  // By default windows over a running level do.
  virtual bool PauseGameWhenOpen() const;
  virtual void InternalBack() { Close(); }

 private:
  Routine Show();
  void Shrink();
  void OnOpeningStarts();
  void OnOpened();
  void OnClosingStarts();
  void OnClosed();
  void AddRaycastBlocker();
  void Enter(State next, const Event<AWindowBase&>& own, const Event<AWindowBase&>& any);

  State state = State::Pending;
  RoutineHandle showing;
  Ref<Graphic> raycastBlocker;  // takes the touches while the window moves
};

}  // namespace UIWindowManager::Windows

using UIWindowManager::Windows::AWindowBase;
