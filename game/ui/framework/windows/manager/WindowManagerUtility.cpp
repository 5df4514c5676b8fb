/*
 * Answers questions about windows from the manager's shared state, which it reads and leaves as it
 * is. Questions about one window compare handlers, through FirstWindowOf or the entries of a
 * queue. A window on its way is looked for in three places: delayers, pendingWindows and
 * windowsInMotion. Default data comes from WindowsDataHolder by resources path, not from the
 * handler's own copy.
 */
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"

#include "game/ui/framework/windows/WindowsDataHolder.h"
#include "game/ui/framework/windows/manager/WindowManagerState.h"

namespace UIWindowManager {

namespace {
// Searches from the front, so among several windows of one handler the one listed first wins.
// Empty references are skipped.
Ref<AWindowBase> FirstWindowOf(const IWindowHandler& handler, const std::vector<Ref<AWindowBase>>& windows) {
  for (const Ref<AWindowBase>& window : windows)
    if (window && window->Handler() == handler) return window;
  return nullptr;
}
}  // namespace

// A reference that has become empty still counts until ClearInvalidWindows takes it out.
int WindowManager::Utility::ActiveWindowsCount() { return static_cast<int>(Now().activeWindows.size()); }

std::vector<Ref<AWindowBase>> WindowManager::Utility::ActiveModalWindows() {
  // Filters a copy, so the manager's list stays whole; the topmost is still last.
  State::Windows windows = Now().activeWindows;
  std::erase_if(windows, [](const Ref<AWindowBase>& window) { return !window || !window->Background(); });
  return windows;
}

bool WindowManager::Utility::IsAnyWindowQueued() {
  // Before there is a queue for the scene, the answer is simply false.
  return Now().currentSceneWindowsQueue && Now().currentSceneWindowsQueue->Any();
}

bool WindowManager::Utility::IsAnyWindowDelayed() { return !Now().delayers.empty(); }

bool WindowManager::Utility::IsAnyWindowInMotion() {
  // A loading window passes from delayers to pendingWindows, which it leaves in PutOnTop;
  // windowsInMotion holds it between the start and the end of a motion.
  return !Now().windowsInMotion.empty() || !Now().pendingWindows.empty() || IsAnyWindowDelayed();
}

Ref<AWindowBase> WindowManager::Utility::TopmostWindow() {
  // back() must not be called on an empty list, hence the check.
  return IsAnyWindowOpened() ? Now().activeWindows.back() : nullptr;
}

bool WindowManager::Utility::IsTopmostWindow(const IWindowHandler& handler) {
  return TopmostWindow() && TopmostWindow()->Handler() == handler;
}

WindowsSortingOrderStack& WindowManager::Utility::SortingStack() { return Now().sortingStack; }

Ref<AWindowBase> WindowManager::Utility::FindActive(const IWindowHandler& handler) {
  return FirstWindowOf(handler, Now().activeWindows);
}

bool WindowManager::Utility::IsWindowQueued(const IWindowHandler& handler) {
  return CurrentSceneWindowsQueue().Any([&](const QueuedWindowHandler& entry) { return entry.Handler() == handler; });
}

bool WindowManager::Utility::IsWindowInMotion(const IWindowHandler& handler) {
  return FirstWindowOf(handler, Now().windowsInMotion) || FirstWindowOf(handler, Now().pendingWindows) ||
         std::ranges::count(Now().delayers, handler, &WindowLoadingDelayer::WindowHandler) > 0;
}

WindowData WindowManager::Utility::GetDefaultWindowData(const IWindowHandler& handler) {
  // The handler may override its data, so its DataCopy() could differ from this.
  return WindowsDataHolder::Instance()[handler.ResourcesPath()];
}

std::optional<WindowData> WindowManager::Utility::GetDefaultWindowData(const IWindowBase& window) {
  // A window that was given no handler has no path to look up.
  return window.Handler() ? std::optional(GetDefaultWindowData(window.Handler())) : std::nullopt;
}

}  // namespace UIWindowManager
