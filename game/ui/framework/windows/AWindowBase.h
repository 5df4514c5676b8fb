#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/IWindow.h"
#include "game/ui/framework/windows/IWindowHandler.h"

namespace UIWindowManager {
struct WindowsEventsAdapter;
}

namespace UIWindowManager::Windows {

// The base of every window: its five states, their events, and the pause of the level behind it. It opens when somebody
// calls ShowWindow; most windows derive from AAutoOpenWindow, which does that, and the others carry a UIWindow.
// Windows move in real time, and are gone once they are closed. Inside one, the toolkit's class is ::Canvas.
class AWindowBase : public UIBase, public IWindow {
  FIELDS(AWindowBase, UIBase)

 public:
  INNER_ENUM(State, Pending, Opening, Opened, Closing, Closed)

  struct RequestEventArgs {
    bool IsAllowed = true;
    void DisallowAction() { IsAllowed = false; }
  };
  // Any listener may refuse. Both kinds of "back" lead on to Close unless a window says otherwise.
  Event<RequestEventArgs&> BackRequested, BackgroundBackRequested, CloseRequested;

  AWindowBase();
  ~AWindowBase() override;

  // Each does nothing unless the window can do it now: show when pending or closed, hide when opened.
  void ShowWindow(float fadeValue, float showDuration, float showDelay) override;
  void HideWindow(bool isForcibly) override;
  void ClickSoundPlay() override;
  // At once, or as soon as it has opened. For whatever may end a window at any moment, since one that opens can't hide.
  void WhenOpened(std::function<void()> action);

  void Back() final;
  void BackgoundBack() final;
  void Close() final;
  OPERATIONS(UIBase, Back, BackgoundBack, Close)

  bool IsOpened() const { return state == State::Opened; }
  bool IsInMotion() const { return state == State::Opening || state == State::Closing; }
  bool IsAboutToOpen() const;  // it has been told to, and moves from the next frame on
  bool IsTopmostWindow() const final { return UIBase::IsTopmostWindow(); }
  bool IsHandlingBackEvent() const override { return true; }

  Ref<::Canvas> Canvas() final;
  Ref<Image> Background() const override;
  WindowRaycastBlocker& RaycastBlocker() final;
  WindowSortingOrderSetter& SortingOrder() final;
  SceneObject& RootObject() const final { return object; }

  const IWindowHandler& Handler() const final { return handler; }
  void SetHandler(const IWindowHandler& newHandler) { handler = newHandler; }
  void SetEventsAdapter(const WindowsEventsAdapter& adapter);  // once

  // Whatever ends a window, all hear the rest of its life. Derived classes that override these call them too.
  void OnCreated() override { state = State::Pending; }
  void OnDestroyed() override;

 protected:
  State WindowOpeningState() const { return state; }

  virtual bool PauseGameWhenOpen() const;  // by default windows over a running level do
  virtual bool DisAllowPausingWhenOpen() const;
  virtual bool PlayClickSoundOnClose() const { return true; }
  virtual void InternalBackgroundBack() { InternalBack(); }
  virtual void InternalBack() { Close(); }
  virtual void InternalShow() { ShowWindow(targetFadeAlpha, 1, 0.1f); }

  // Derived classes listen to the events instead.
  void OnOpeningStarts() final;
  void OnOpened() final;
  void OnClosingStarts() final;
  void OnClosed() final;

 private:
  using Hook = std::function<void(IWindow&)> WindowsEventsAdapter::*;
  void Enter(State next, Hook before, const Event<IWindow&>& event, Hook after);
  void Tell(Hook hook);
  void Tell(const Event<IWindow&>& event);

  State state = State::Pending;
  bool closeCalled = false;
  RoutineHandle animationStart;
  std::vector<std::function<void()>> whenOpened;
  IWindowHandler handler;
  std::unique_ptr<WindowSortingOrderSetter> orderSetter;
  std::unique_ptr<WindowRaycastBlocker> raycastBlocker;
  std::unique_ptr<WindowsEventsAdapter> eventsAdapter;
};

class AWindowBaseExtensions {
 public:
  // A window that opens alone over a level does not dim it.
  template <class T>
  static T& SetupBackgroundFade(T& window) {
    HideBackgroundWhenAlone(window);
    return window;
  }

 private:
  static void HideBackgroundWhenAlone(AWindowBase& window);
};

}  // namespace UIWindowManager::Windows

using UIWindowManager::Windows::AWindowBase;
using UIWindowManager::Windows::AWindowBaseExtensions;
