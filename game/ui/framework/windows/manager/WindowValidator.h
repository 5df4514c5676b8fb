#pragma once
#include "game/ui/framework/windows/WindowManager.h"

namespace UIWindowManager {

// Gives a window what its template may leave out.
class WindowManager::WindowValidator {
 public:
  static constexpr const char* RAYCAST_BLOCKER_NAME = "RaycastBlocker";

  static void ValidateWindow(AWindowBase& window);
  static void AddRaycastBlocker(AWindowBase& window);
  static Ref<Image> FindRaycastBlocker(const AWindowBase& window);
};

}  // namespace UIWindowManager
