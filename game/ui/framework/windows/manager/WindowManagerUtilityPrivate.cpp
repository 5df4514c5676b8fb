/*
 * Brings a window under the manager's care and follows it until it has closed. SetupWindow
 * installs the hooks, and the window's own events then drive the shared state: PutOnTop lists it
 * as it opens, the motion hooks track its movement, and TakeOff removes it before it counts as
 * closed. The last hook runs the queue, so one window's end brings on the next. CanShowImmediate
 * and the scheduled queues serve those that have to wait.
 */
#include "game/ui/framework/windows/manager/WindowManagerUtilityPrivate.h"

#include "game/ui/framework/windows/IAutoOpenedWindow.h"
#include "game/ui/framework/windows/WindowsEventsAdapter.h"
#include "game/ui/framework/windows/adapters/CanvasCache.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "game/ui/framework/windows/manager/WindowManagerState.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Camera.h"

namespace UIWindowManager {

void WindowManager::UtilityPrivate::SetupWindow(AWindowBase& windowInstance, const IWindowHandler& handler) {
  SetupEventsAdapter(windowInstance, HooksFor(windowInstance));
  windowInstance.SortingOrder().RecalculateCurrentOrders();
  SetupSortingLayer(windowInstance);
  windowInstance.SetHandler(handler);
  if (Ref autoOpened = windowInstance.Get<IAutoOpenedWindow>()) autoOpened->SetAllowFadeWhenLoading(true);
  windowInstance.RaycastBlocker().ActivationStack.ForceRestoreAndDeactivate();
}

void WindowManager::UtilityPrivate::SetupEventsAdapter(AWindowBase& windowInstance,
                                                       const WindowsEventsAdapter& eventsAdapter) {
  windowInstance.SetEventsAdapter(eventsAdapter);
}

// Starts the window's orders above the topmost one: were that one's upper order 40 and the spacing
// 10, this one would start at 50. It runs at setup and again in PutOnTop, as others may have
// opened in between.
void WindowManager::UtilityPrivate::SetupSortingLayer(IWindow& windowInstance) {
  Ref<Canvas> canvas = windowInstance.Canvas();
  canvas->mode = CanvasMode::Camera;
  canvas->camera = Camera::Main();
  canvas->sortingLayer = DEFAULT_SORTING_LAYER_NAME;
  Ref<ISortingOrderRange> below = Now().sortingStack.Topmost();
  windowInstance.SortingOrder().SetLowerSortingOrder(
      below ? below->SortingOrder().UpperSortingOrder() + DEFAULT_SORTING_ORDER_SPACING : DEFAULT_SORTING_ORDER);
}

// The window keeps these, so they never outlive it.
WindowsEventsAdapter WindowManager::UtilityPrivate::HooksFor(AWindowBase& window) {
  constexpr int heldForMotion = -1;  // the id of no object
  WindowsEventsAdapter hooks;
  hooks.PreOpening = [&window](IWindow&) { PutOnTop(window); };
  // The count is announced outside the guard, so a listener of AnyOpening that fails doesn't keep
  // it back.
  hooks.PostOpening = [&window](IWindow&) {
    CoverInItsLayer(window);
    Guarded("window", [&] { AnyOpening(window); });
    Utility::ActiveWindowsCountChanged(Utility::ActiveWindowsCount());
  };
  hooks.PostOpened = [&window](IWindow&) { AnyOpened(window); };
  hooks.PostClosing = [&window](IWindow&) { AnyClosing(window); };
  hooks.PreClosed = [&window](IWindow&) { TakeOff(window); };
  // TakeOff has run by now, so the count is already without this window. Both events are guarded
  // because the queue must go on even if a listener fails, or the windows behind this one would
  // keep waiting.
  hooks.PostClosed = [&window](IWindow&) {
    Guarded("window", [&] { AnyClosed(window); });
    Guarded("window", [] { Utility::ActiveWindowsCountChanged(Utility::ActiveWindowsCount()); });
    InternalAutoExecuteQueue();
  };

  // Touches are held off before the motion starts and let in again before its end is announced.
  // The same id is used both times, so this releases just the hold that was taken for the motion.
  hooks.PreMotionStart = [&window](IWindow&) { window.RaycastBlocker().ActivationStack.Activate(heldForMotion); };
  hooks.PostMotionStart = [&window](IWindow&) {
    // Listed before the event, and erased before the one at the end, so listeners who ask about
    // windowsInMotion find it up to date.
    Now().windowsInMotion.push_back(window);
    AnyMotionStart(window);
  };
  hooks.PreMotionEnd = [&window](IWindow&) { window.RaycastBlocker().ActivationStack.TryDeactivate(heldForMotion); };
  hooks.PostMotionEnd = [&window](IWindow&) {
    std::erase(Now().windowsInMotion, Ref(window));
    AnyMotionEnd(window);
  };
  return hooks;
}

void WindowManager::UtilityPrivate::PutOnTop(AWindowBase& window) {
  // Must come before the push: afterwards the topmost would be this window itself, and it would be
  // stacked upon its own orders.
  SetupSortingLayer(window);
  Now().AddActive(window);
  Now().sortingStack.Push(window);
  Debug_ActiveWindowsChanged();
  // Last, when the window is already among the active ones, so that at no point is it in neither
  // list.
  std::erase(Now().pendingWindows, Ref(window));
}

// Whoever has just heard that it opens may have lifted it into another layer. The cover sorts for itself, and would
// stay behind: then touches would reach the window while it moves.
void WindowManager::UtilityPrivate::CoverInItsLayer(AWindowBase& window) {
  Ref<Image> cover = window.RaycastBlocker().RaycastBlocker();
  if (!cover) return;
  const std::string& layer = window.Canvas()->sortingLayer;
  if (Ref own = cover->Get<Canvas>()) own->sortingLayer = layer;
  // The cache holds a layer name of its own, which would otherwise differ from the canvas.
  if (Ref kept = cover->Get<Adapters::CanvasCache>()) kept->RuntimeSortingLayerName = layer;
}

// Runs before the window counts as closed, so those who hear of the closing already find the
// window below as the topmost.
void WindowManager::UtilityPrivate::TakeOff(AWindowBase& window) {
  std::erase(Now().activeWindows, Ref(window));
  Now().sortingStack.Remove(window);
  Debug_ActiveWindowsChanged();
}

// The window on top, or that will be there in a moment, decides whether others may open over it.
bool WindowManager::UtilityPrivate::CanShowImmediate() {
  // The topmost is read from the end of the list, where an empty reference would pass for no
  // window at all.
  ClearInvalidWindows();
  // The latest load is asked, even when a window is open. With nothing delayed, no topmost window
  // or one without a handler stands in nobody's way.
  if (Utility::IsAnyWindowDelayed()) return Now().delayers.back().WindowHandler.DataCopy().AllowOthersShowOverlayed();
  Ref<AWindowBase> topmost = Utility::TopmostWindow();
  return !topmost || !topmost->Handler() || topmost->Handler().DataCopy().AllowOthersShowOverlayed();
}

void WindowManager::UtilityPrivate::ClearInvalidWindows() {
  // The event is raised just when something was erased, so a check that finds nothing causes no
  // refresh.
  bool anyLeft = std::erase(Now().activeWindows, nullptr) > 0;
  Now().sortingStack.RemoveInvalideItems();
  if (anyLeft) Debug_ActiveWindowsChanged();
}

WindowsQueue& WindowManager::UtilityPrivate::GetOrCreateScheduledWindowsQueue(const SceneType& scene) {
  // A queue that is there already is kept with its entries. The reference holds until
  // PullScheduledWindowsQueue takes the queue out.
  auto [place, isNew] = Now().scheduledWindowsQueues.try_emplace(scene);
  if (isNew) Debug_ScheduleChanged();
  return place->second;
}

WindowsQueue WindowManager::UtilityPrivate::PullScheduledWindowsQueue(const SceneType& scene) {
  // Extracting takes the queue off the schedule, so its windows are handed over once. A scene with
  // nothing scheduled gets an empty queue.
  auto pulled = Now().scheduledWindowsQueues.extract(scene);
  Debug_ScheduleChanged();
  return pulled ? std::move(pulled.mapped()) : WindowsQueue();
}

}  // namespace UIWindowManager
