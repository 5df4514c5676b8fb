/*
 * Builds the opening logic on first use and keeps it for later calls.
 */
#include "game/ui/framework/widgets/UIWindow.h"

#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

UIWindowManager::Windows::AutoOpenedWindowImpl& UIWindow::Impl() {
  if (!impl) impl.emplace(Get<AWindowBase>(), nullptr, showDuration, valueFade, manualActivation, false);
  return *impl;
}

void UIWindow::ManualActivation() {
  // The fields may have changed since Impl copied them, so they are passed again.
  Impl().UpdateFields(showDuration, valueFade);
  Impl().ManualActivation();
}

}  // namespace UICanvas::Window
