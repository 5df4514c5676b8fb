/*
 * Opens the manager's private lists and debug events to developer tools, for reading.
 */
#pragma once
#include "game/ui/framework/windows/manager/WindowManagerState.h"

namespace UIWindowManager {

// The manager's lists, for developers to look at.
class WindowManager::UtilityDebug {
 public:
  // These are references to the manager's own events: whoever subscribes here hears what the
  // manager raises.
  static constexpr Event<>& ActiveWindowsChanged = Debug_ActiveWindowsChanged;
  static constexpr Event<>& CurrentQueueChanged = Debug_CurrentQueueChanged;
  static constexpr Event<>& ScheduleChanged = Debug_ScheduleChanged;

  // This list and the current queue are live and change under the reader, while Schedule() hands
  // out a copy.
  static const std::vector<Ref<AWindowBase>>& ActiveWindows() { return Now().activeWindows; }
  static const std::optional<WindowsQueue>& CurrentQueue() { return Now().currentSceneWindowsQueue; }
  static std::map<SceneType, WindowsQueue> Schedule() { return Now().scheduledWindowsQueues; }
  // Adds up the three stages: one window moving and two still delayed make 3.
  static int WindowsInMotionCount() {
    return static_cast<int>(Now().windowsInMotion.size() + Now().pendingWindows.size() + Now().delayers.size());
  }
};

}  // namespace UIWindowManager
