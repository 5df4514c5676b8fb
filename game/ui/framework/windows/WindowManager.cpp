/*
 * Decides when a requested window may open and what becomes of the waiting ones when the scene
 * changes. A request is shown at once or put into the current scene's queue; one for a later scene
 * waits in a schedule kept by scene type. When a scene load is requested, open windows are
 * forgotten and the entries marked to be kept move to the schedule; when the scene is there, its
 * schedule joins the queue, which starts a frame later. All this lives in one static State, so the
 * static functions work without an instance.
 */
#include "game/ui/framework/windows/WindowManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/ui/framework/windows/manager/WindowManagerState.h"
#include "game/ui/framework/windows/manager/WindowManagerUtilityPrivate.h"
#include "runtime/Log.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/input/Input.h"

namespace UIWindowManager {

WindowManager::State& WindowManager::Now() {
  // Built on first use, so WhenInitialized can store actions before any manager exists.
  static State state;
  return state;
}

void WindowManager::Initialize() {
  RaycastBlocker().StateShanged.Add(raycastBlockerRaycaster, [raycaster = raycastBlockerRaycaster](bool isActive) {
    raycaster->SetEnabled(isActive);
  });
  // Comes after the subscription above, so that a change raised by this reset reaches the
  // raycaster.
  RaycastBlocker().ForceRestoreAndDeactivate();

  LoadingScreen::SceneLoadingRequested.Add(this, &WindowManager::SceneLoadingRequestedHandler);
  LoadingScreen::SceneLoadedAndActivated.Add(this, &WindowManager::SceneLoadedAndActivatedHandler);
  InitController::LegacyInitSceneLoadingRequested.Add(this, &WindowManager::SceneLoadingRequestedHandler);
  InitController::LegacyInitSceneLoadedAndActivated.Add(this, &WindowManager::SceneLoadedAndActivatedHandler);
  EventManager::savegameLoaded.Add(this, &WindowManager::OnSaveGameLoaded);

  // The list is swapped out before the first action runs, so an action that adds another can't
  // disturb this loop.
  for (const auto& action : std::exchange(Now().whenInitialized, {})) Guarded("window manager", action);
}

void WindowManager::OnDestroyed() {
  // A surplus manager that is destroyed while another one is the instance must not wipe the state
  // that one is using.
  if (instance.Get() == this) Now() = State();
}

void WindowManager::WhenInitialized(std::function<void()> action) {
  if (instance) return action();
  Now().whenInitialized.push_back(std::move(action));
}

ActivationStack& WindowManager::RaycastBlocker() { return Now().raycastBlocker; }
bool WindowManager::IsQueueExecuting() { return Now().queueExecuting; }
bool WindowManager::IsSceneLoading() { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); }

void WindowManager::OnFrame() {
  if (!HandleBackButton || !Input::BackDown() || Utility::IsAnyWindowInMotion()) return;
  // The last window in the list is asked first, and the key goes to the first one that handles it.
  // If Info lies over Pause and doesn't handle back, Pause gets it.
  for (const Ref<AWindowBase>& window : std::views::reverse(Now().activeWindows))
    if (window && window->IsHandlingBackEvent()) return window->Back();
}

// Between a window's call to open and its first motion, the back key must not reach it, nor another open over it.
void WindowManager::OnLateFrame() {
  std::erase_if(Now().pendingWindows,
                [](const Ref<AWindowBase>& window) { return !window || !window->IsAboutToOpen(); });
}

WindowsQueue& WindowManager::CurrentSceneWindowsQueue() {
  std::optional<WindowsQueue>& queue = Now().currentSceneWindowsQueue;
  if (!queue) {
    // The queue exists before the event is raised, so a listener that asks for it doesn't come
    // back in here.
    queue.emplace();
    Debug_CurrentQueueChanged();
  }
  return *queue;
}

QueuedWindowHandler WindowManager::QueueRequest::Entry() const {
  // The request is copied into the lambda because the entry may wait long after the caller's
  // temporary request is gone.
  return {window.handler, [window = window] { InternalLoadAndShowWindow(window); }, validator, keepInqueueUntilShown};
}

void WindowManager::ShowOrEnqueue(const QueueRequest& request) {
  if (UtilityPrivate::CanShowImmediate()) {
    // The result isn't looked at: a window refused here is dropped, not queued.
    request.Entry().ShowWindow();
    return;
  }
  CurrentSceneWindowsQueue().EnqueueByTags(request.Entry());
  Debug_CurrentQueueChanged();
}

void WindowManager::Schedule(const SceneType& scene, const QueueRequest& request) {
  UtilityPrivate::GetOrCreateScheduledWindowsQueue(scene).EnqueueByTags(request.Entry());
  Debug_ScheduleChanged();
}

void WindowManager::ExecuteQueue() {
  if (!IsQueueExecuting()) InternalExecuteQueue();
}

void WindowManager::InternalExecuteQueue() {
  WindowsQueue& queue = CurrentSceneWindowsQueue();
  // Set before anything is taken out, so it stays true while the last window is up. With two
  // windows that both show, the first and second call leave it true, and the third finds the queue
  // empty and clears it.
  Now().queueExecuting = queue.Any();
  if (!queue.Any()) return;
  // A validator that fails costs its own window only.
  for (bool isShown = false; !isShown && queue.Any();)
    Guarded("window queue", [&] { isShown = queue.Dequeue().ShowWindow(); });
  Debug_CurrentQueueChanged();
}

// Queued windows come one after another, each when nothing covers the scene any more.
void WindowManager::InternalAutoExecuteQueue() {
  bool isComicPlaying = ComicsManager::instance && ComicsManager::instance->IsPlaying();
  if (Utility::IsAnyModalWindowActive() || Utility::IsAnyWindowInMotion() || isComicPlaying || IsSceneLoading()) return;
  bool wasExecuting = IsQueueExecuting();
  InternalExecuteQueue();
  // Raised only on the change from running to empty, so a call on an idle queue stays silent.
  if (wasExecuting && !IsQueueExecuting()) QueueExecutingCompleted();
}

void WindowManager::ClearCurrentQueue() {
  if (!Utility::IsAnyWindowQueued()) return;
  CurrentSceneWindowsQueue().Clear();
  Debug_CurrentQueueChanged();
}

void WindowManager::CloseAllWindowsAndClearCurrentQuque() {
  // Cleared first, so that closing the windows can't bring up the next queued one.
  ClearCurrentQueue();
  for (const Ref<AWindowBase>& window : State::Windows(Now().activeWindows))
    if (window) window->Close();
}

// Open windows go with their scene; those that are only asked for never come.
void WindowManager::SceneLoadingRequestedHandler(const std::string&) {
  State& state = Now();
  bool hadWindows = Utility::IsAnyWindowOpened();
  state.activeWindows.clear();
  state.sortingStack.Clear();
  state.windowsInMotion.clear();
  state.pendingWindows.clear();
  for (WindowLoadingDelayer& load : std::exchange(state.delayers, {})) load.Delayer.Stop();
  RaycastBlocker().TryDeactivate(Id());  // it was held for those, and nobody tells when a trial's scene is there
  if (hadWindows) Debug_ActiveWindowsChanged();
  ClearCurrentQueueAndRescheduleWindows();
}

void WindowManager::ClearCurrentQueueAndRescheduleWindows() {
  if (!Utility::IsAnyWindowQueued()) return;
  for (const QueuedWindowHandler& entry : CurrentSceneWindowsQueue().Handlers()) {
    if (!entry.KeepInqueueUntilShown()) continue;
    UtilityPrivate::GetOrCreateScheduledWindowsQueue(SceneType::Current()).Enqueue(entry);
    Debug_ScheduleChanged();
  }
  // Has to follow the loop, which copies the kept entries out; the others are lost here.
  ClearCurrentQueue();
}

void WindowManager::SceneLoadedAndActivatedHandler(const std::string&) {
  RaycastBlocker().TryDeactivate(Id());
  CurrentSceneWindowsQueue().Enqueue(UtilityPrivate::PullScheduledWindowsQueue(SceneType::Current()));
  Debug_CurrentQueueChanged();
  // A run cut short by the scene change is forgotten without raising QueueExecutingCompleted.
  Now().queueExecuting = false;
  // If two scenes arrive in quick succession, only the later one's start survives.
  autoExecutorDelayer.Stop();
  autoExecutorDelayer = StartRoutine(AutoExecuteInNextFrame());
}

Routine WindowManager::AutoExecuteInNextFrame() {
  co_await NextFrame();
  AutoExecutionValidationEventArgs args;
  WindowsQuqueAutoExequtingValidation(args);
  // One listener's refusal is enough, as the arguments offer no way to allow it again. The queue
  // then keeps its entries.
  if (args.IsAutoExecutionAllowed()) InternalAutoExecuteQueue();
}

// What waits was meant for the progress that has just been replaced.
void WindowManager::OnSaveGameLoaded() {
  ClearCurrentQueue();
  // Drops the schedules of all scene types. Windows already open are left alone.
  if (!std::exchange(Now().scheduledWindowsQueues, {}).empty()) Debug_ScheduleChanged();
}

}  // namespace UIWindowManager
