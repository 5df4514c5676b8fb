/*
 * Leaves the opening of a window to a helper that is made on first use and disposed of after the
 * base's own OnDestroyed.
 */
#include "game/ui/framework/windows/AAutoOpenWindow.h"

namespace UIWindowManager::Windows {

AutoOpenedWindowImpl& AAutoOpenWindow::Impl() {
  if (!impl) impl.emplace(this, nullptr, showDuration, valueFade, manualActivation, false);
  return *impl;
}

void AAutoOpenWindow::ManualActivation() {
  // The helper copied these fields when it was made; later changes reach it here.
  Impl().UpdateFields(showDuration, valueFade);
  Impl().ManualActivation();
}

void AAutoOpenWindow::OnCreated() {
  Impl();
  AWindowBase::OnCreated();
}

void AAutoOpenWindow::OnDestroyed() {
  AWindowBase::OnDestroyed();
  Impl().Dispose();
}

}  // namespace UIWindowManager::Windows
