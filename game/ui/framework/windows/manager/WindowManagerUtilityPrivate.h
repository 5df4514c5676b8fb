#pragma once
#include "game/ui/framework/windows/WindowManager.h"

namespace UIWindowManager {

// The manager's own tools: they bring a window under its care, and decide who has to wait.
class WindowManager::UtilityPrivate {
 public:
  static void SetupWindow(AWindowBase& windowInstance, const IWindowHandler& handler);
  static void SetupSortingLayer(IWindow& windowInstance);  // above all that is shown
  static void SetupEventsAdapter(AWindowBase& windowInstance, const WindowsEventsAdapter& eventsAdapter);

  static bool CanShowImmediate();
  static void ClearInvalidWindows();

  static WindowsQueue& GetOrCreateScheduledWindowsQueue(const SceneType& scene);
  static WindowsQueue PullScheduledWindowsQueue(const SceneType& scene);

 private:
  static WindowsEventsAdapter HooksFor(AWindowBase& window);
  static void PutOnTop(AWindowBase& window);
  static void CoverInItsLayer(AWindowBase& window);
  static void TakeOff(AWindowBase& window);
};

}  // namespace UIWindowManager
