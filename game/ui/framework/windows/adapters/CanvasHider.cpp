#include "game/ui/framework/windows/adapters/CanvasHider.h"

#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"

namespace UIWindowManager::Adapters {

void CanvasHider::OnEnabled() {
  WindowManager::Utility::ActiveWindowsCountChanged.Add(this, &CanvasHider::Apply);
  Apply(WindowManager::Utility::ActiveWindowsCount());
}

void CanvasHider::OnDisabled() { WindowManager::Utility::ActiveWindowsCountChanged.Remove(this, &CanvasHider::Apply); }

void CanvasHider::Apply(int activeWindowsCount) { Get<Canvas>()->SetEnabled(activeWindowsCount < 1); }

}  // namespace UIWindowManager::Adapters
