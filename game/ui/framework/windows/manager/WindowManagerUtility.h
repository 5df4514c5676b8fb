#pragma once
// Included by WindowManager.h.
#include "game/ui/framework/windows/WindowManager.h"

namespace UIWindowManager {
class WindowsSortingOrderStack;

// What the game asks before it opens, pauses or hides something. A window is active from its creation until it has
// closed; queued means in the queue of this scene.
class WindowManager::Utility {
 public:
  static inline Event<int> ActiveWindowsCountChanged;  // one has begun to open, or has closed

  static int ActiveWindowsCount();
  static std::vector<Ref<AWindowBase>> ActiveModalWindows();  // those with a background
  static int ActiveModalWindowsCount() { return static_cast<int>(ActiveModalWindows().size()); }
  static bool IsAnyModalWindowActive() { return !ActiveModalWindows().empty(); }

  static bool IsAnyWindowOpened() { return ActiveWindowsCount() > 0; }
  static bool IsAnyWindowQueued();
  static bool IsAnyWindowOpenedOrQueued() { return IsAnyWindowOpened() || IsAnyWindowQueued(); }
  static bool IsAnyWindowDelayed();   // it will be there in a moment
  static bool IsAnyWindowInMotion();  // the delayed ones included

  static Ref<AWindowBase> TopmostWindow();
  static bool IsTopmostWindow(const IWindow& window) { return TopmostWindow().Get() == &window; }
  static bool IsTopmostWindow(const IWindowHandler& handler);
  static WindowsSortingOrderStack& SortingStack();

  // The oldest of that template.
  template <class T>
  static Ref<T> GetWindowIfOpened(const TWindowHandler<T>& handler) {
    return dynamic_cast<T*>(FindActive(handler).Get());
  }
  static bool IsWindowOpened(const IWindowHandler& handler) { return static_cast<bool>(FindActive(handler)); }
  static bool IsWindowQueued(const IWindowHandler& handler);
  static bool IsWindowOpenedOrQueued(const IWindowHandler& handler) {
    return IsWindowOpened(handler) || IsWindowQueued(handler);
  }
  static bool IsWindowInMotion(const IWindowHandler& handler);

  // As content has it, whatever the handler overrides.
  static WindowData GetDefaultWindowData(const IWindowHandler& handler);
  static std::optional<WindowData> GetDefaultWindowData(const IWindowBase& window);
  static int GetDefaultWindowPriority(const IWindowHandler& handler) { return GetDefaultWindowData(handler).Priority; }
  static int GetDefaultWindowPriority(const IWindowBase& window) { return GetDefaultWindowPriority(window.Handler()); }

 private:
  static Ref<AWindowBase> FindActive(const IWindowHandler& handler);
};

}  // namespace UIWindowManager
