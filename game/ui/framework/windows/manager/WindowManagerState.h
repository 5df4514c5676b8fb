#pragma once
#include "game/core/util/ActivationStack.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowsQueue.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"

namespace UIWindowManager {

// A window that will be there in a moment.
struct WindowLoadingDelayer {
  IWindowHandler WindowHandler;
  int number;
  RoutineHandle Delayer;
};

// What the manager and its companions know. It is there before the manager, so anybody may ask at any time.
struct WindowManager::State {
  using Windows = std::vector<Ref<AWindowBase>>;

  Windows activeWindows;  // the topmost last
  Windows windowsInMotion;
  Windows pendingWindows;  // made in this frame
  std::vector<WindowLoadingDelayer> delayers;
  int loadsSoFar = 0;

  std::optional<WindowsQueue> currentSceneWindowsQueue;
  std::map<SceneType, WindowsQueue> scheduledWindowsQueues;
  bool queueExecuting = false;

  WindowsSortingOrderStack sortingStack;
  ActivationStack raycastBlocker{"window manager raycast blocker"};
  Ref<Transform> windowsParent;
  std::vector<std::function<void()>> whenInitialized;

  void AddActive(AWindowBase& window) {
    if (!std::ranges::count(activeWindows, Ref(window))) activeWindows.push_back(window);
  }
};

}  // namespace UIWindowManager
