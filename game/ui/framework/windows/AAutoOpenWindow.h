#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/AutoOpenedWindowImpl.h"

namespace UIWindowManager::Windows {

// A window that opens by itself, as most do. One that does something of its own derives from it, and has a line each in
// WindowClasses.h, WindowHandler.h and WindowHandler.cpp:
//   class UIRateWindow : public AAutoOpenWindow {
//    public:
//     Ref<Text> title;  // from its template
//     FIELDS(UIRateWindow, AAutoOpenWindow, title)
//     int day = 0;      // from whoever opens it
//     void OnStart() override {
//       AAutoOpenWindow::OnStart();
//       title->text = std::to_string(day);
//     }
//   };
// The template extends "UI/Window" and lists what stands on its panel, as content/Prefabs/UI/Windows/Pause.json does.
class AAutoOpenWindow : public AWindowBase, public IAutoOpenedWindow {
 public:
  float showDuration = 1;
  float valueFade = 0.7f;
  bool manualActivation = false;
  FIELDS(AAutoOpenWindow, AWindowBase, showDuration, valueFade, manualActivation)

  bool AllowFadeWhenLoading() override { return Impl().AllowFadeWhenLoading(); }
  void SetAllowFadeWhenLoading(bool allow) override { Impl().SetAllowFadeWhenLoading(allow); }
  bool AllowManualActivation() override { return Impl().AllowManualActivation(); }
  void SetAllowManualActivation(bool allow) override { Impl().SetAllowManualActivation(allow); }
  void ManualActivation() override;
  void SetAutoActivationState(bool waits) override { Impl().SetAutoActivationState(waits); }
  OPERATIONS(AWindowBase, ManualActivation)

  // Derived classes that override these call them too.
  void OnCreated() override;
  void OnStart() override { Impl().Start(); }
  void OnDestroyed() override;

 private:
  AutoOpenedWindowImpl& Impl();
  std::optional<AutoOpenedWindowImpl> impl;
};

}  // namespace UIWindowManager::Windows

using UIWindowManager::Windows::AAutoOpenWindow;
