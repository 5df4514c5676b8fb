/*
 * Decides when a window that opens by itself calls ShowWindow: at Start, on ManualActivation or
 * after loading. While it waits, its first child is shrunk to nothing, and activation puts the
 * saved scale back. The wait for loading ends in ManualActivation too, so both kinds of waiting
 * share one way out.
 */
#include "game/ui/framework/windows/AutoOpenedWindowImpl.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace UIWindowManager::Windows {

namespace {
bool IsSceneChanging() { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); }
}  // namespace

AutoOpenedWindowImpl::AutoOpenedWindowImpl(Ref<AWindowBase> ui, std::function<void()> baseOnEnable, float showDuration,
                                           float valueFade, bool manualActivation, bool allowFadeWhenLoading)
    : ui(ui),
      baseOnEnable(std::move(baseOnEnable)),
      showDuration(showDuration),
      valueFade(valueFade),
      allowManualActivation(manualActivation),
      allowFadeWhenLoading(allowFadeWhenLoading) {}

void AutoOpenedWindowImpl::UpdateFields(float newShowDuration, float newValueFade) {
  showDuration = newShowDuration;
  valueFade = newValueFade;
}

void AutoOpenedWindowImpl::Start() {
  if (baseOnEnable) baseOnEnable();
  if (isActivated) return;
  if (allowManualActivation) return PrepareManualActivation();
  if (MayShow()) {
    // Set before showing, so that a later ManualActivation or second Start does not show the
    // window again.
    isActivated = true;
    return Show();
  }
  PrepareManualActivation();
  waitForLoading = ui->StartRoutine(ActivateAfterLoading());
}

Routine AutoOpenedWindowImpl::ActivateAfterLoading() {
  co_await While(&IsSceneChanging);
  co_await NextFrame();
  // This wait begins only if the flag was false at Start, and ManualActivation returns at once
  // without it.
  allowManualActivation = true;
  ManualActivation();
}

void AutoOpenedWindowImpl::PrepareManualActivation() {
  // A second pass would save the shrunken scale as the panel's own, and activation would then
  // leave the panel invisible.
  if (std::exchange(isInitialized, true)) return;
  Ref<Transform> panel = ui->transform.Child(0);
  savedBackgroundPanelScale = panel->LocalScale();
  panel->SetLocalScale({});
  ui->transform.SetRotation({});
}

void AutoOpenedWindowImpl::ManualActivation() {
  if (!allowManualActivation || isActivated) return;
  // If Start has not shrunk the panel yet, this saves its scale first, so the next line has a real
  // value to put back.
  PrepareManualActivation();
  ui->transform.Child(0)->SetLocalScale(savedBackgroundPanelScale);
  if (MayShow()) Show();
}

bool AutoOpenedWindowImpl::MayShow() const { return allowFadeWhenLoading || !IsSceneChanging(); }
void AutoOpenedWindowImpl::Show() { ui->ShowWindow(valueFade, showDuration, 0.1f); }

void AutoOpenedWindowImpl::OnButtonClickCloseWindow() { ui->OnButtonClickCloseWindow(); }
void AutoOpenedWindowImpl::OnButtonClickCloseWindowForcibly() { ui->OnButtonClickCloseWindowForcibly(); }
void AutoOpenedWindowImpl::HideWindow(bool isForcibly) { ui->HideWindow(isForcibly); }

void AutoOpenedWindowImpl::Dispose() {
  // The routine ends in code that uses ui, so it is stopped before the reference is dropped.
  waitForLoading.Stop();
  ui = nullptr;
  baseOnEnable = nullptr;
}

}  // namespace UIWindowManager::Windows
