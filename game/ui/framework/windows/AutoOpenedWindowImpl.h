/*
 * Holds what a window needs to time its own opening: the values for ShowWindow, the flags that
 * delay it and the routine that waits for loading. The owner calls Start once the window is ready
 * and Dispose last, since showing and hiding use ui without a check.
 */
#pragma once
#include "game/ui/framework/windows/IAutoOpenedWindow.h"
#include "runtime/object/Component.h"

namespace UIWindowManager::Windows {
class AWindowBase;

// Opens a window at its start, on request or once the scene has loaded. It belongs to a component on that window.
class AutoOpenedWindowImpl : public IAutoOpenedWindow {
 public:
  AutoOpenedWindowImpl(Ref<AWindowBase> ui, std::function<void()> baseOnEnable, float showDuration, float valueFade,
                       bool manualActivation, bool allowFadeWhenLoading);

  bool AllowFadeWhenLoading() override { return allowFadeWhenLoading; }
  void SetAllowFadeWhenLoading(bool allow) override { allowFadeWhenLoading = allow; }
  bool AllowManualActivation() override { return allowManualActivation; }
  void SetAllowManualActivation(bool allow) override { allowManualActivation = allow; }
  // Writes the same flag as SetAllowManualActivation, so the later of the two calls counts.
  void SetAutoActivationState(bool state) override { allowManualActivation = state; }
  void UpdateFields(float newShowDuration, float newValueFade);

  void Start();
  void PrepareManualActivation();
  void ManualActivation() override;

  void OnButtonClickCloseWindow();
  void OnButtonClickCloseWindowForcibly();
  void HideWindow(bool isForcibly);
  void Dispose();

 private:
  bool MayShow() const;
  void Show();
  Routine ActivateAfterLoading();

  Ref<AWindowBase> ui;
  // May be empty; otherwise Start runs it before it decides anything.
  std::function<void()> baseOnEnable;
  float showDuration, valueFade;
  bool allowManualActivation, allowFadeWhenLoading;
  // Holds the panel's scale only once isInitialized is true.
  Vector3 savedBackgroundPanelScale;
  // Set when Start shows the window at once.
  bool isActivated = false;
  bool isInitialized = false;
  RoutineHandle waitForLoading;
};

}  // namespace UIWindowManager::Windows
