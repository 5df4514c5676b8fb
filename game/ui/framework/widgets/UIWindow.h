#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/AutoOpenedWindowImpl.h"

namespace UICanvas::Window {

// Opens the window on its own object, for classes that don't derive from AAutoOpenWindow. List it after the window:
// a button calls the first component that has its operation.
class UIWindow : public UIBase, public IAutoOpenedWindow {
 public:
  float showDuration = 1;
  float valueFade = 0.7f;
  bool manualActivation = false;
  FIELDS(UIWindow, UIBase, showDuration, valueFade, manualActivation)

  bool AllowFadeWhenLoading() override { return Impl().AllowFadeWhenLoading(); }
  void SetAllowFadeWhenLoading(bool allow) override { Impl().SetAllowFadeWhenLoading(allow); }
  bool AllowManualActivation() override { return Impl().AllowManualActivation(); }
  void SetAllowManualActivation(bool allow) override { Impl().SetAllowManualActivation(allow); }
  void ManualActivation() override;
  void SetAutoActivationState(bool state) override { Impl().SetAutoActivationState(state); }
  OPERATIONS(UIBase, ManualActivation)

  void HideWindow(bool isForcibly) override { Impl().HideWindow(isForcibly); }
  void OnButtonClickCloseWindow() override { Impl().OnButtonClickCloseWindow(); }
  void OnButtonClickCloseWindowForcibly() override { Impl().OnButtonClickCloseWindowForcibly(); }

  void OnCreated() override { Impl(); }
  void OnStart() override { Impl().Start(); }
  void OnDestroyed() override { Impl().Dispose(); }

 private:
  UIWindowManager::Windows::AutoOpenedWindowImpl& Impl();
  std::optional<UIWindowManager::Windows::AutoOpenedWindowImpl> impl;
};

}  // namespace UICanvas::Window
