// How the manager gets from a request to a live window.
#include "game/core/util/Logger.h"
#include "game/ui/framework/windows/manager/WindowManagerState.h"
#include "game/ui/framework/windows/manager/WindowManagerUtilityPrivate.h"
#include "game/ui/framework/windows/manager/WindowValidator.h"
#include "runtime/content/Content.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/time/MainThread.h"

namespace UIWindowManager {

namespace {
constexpr float windowLoadingDelay = 0.1f;

// Its message is the resources path that was asked for.
struct WindowNotFoundException : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// A missing template, one without an AWindowBase and one of another type than the handler names
// all end in the same exception, which LoadAfterDelay meets inside Guarded.
Ref<AWindowBase> LoadWindowTemplate(const IWindowHandler& handler) {
  Ref<SceneObject> model = Content::LoadTemplate(handler.ResourcesPath());
  Ref<AWindowBase> window = model ? model->Get<AWindowBase>() : nullptr;
  if (!window || !window->GetType().Is(handler.WindowType())) throw WindowNotFoundException(handler.ResourcesPath());
  return window;
}
}  // namespace

// Touches are blocked from the request until the delay is over. The entry in delayers makes the
// window count as delayed at once, so CanShowImmediate already goes by its handler.
void WindowManager::InternalLoadAndShowWindow(const WindowRequest& request) {
  RaycastBlocker().Activate(instance->Id(), "WindowManager.InternalLoadAndShowWindow");
  // Tells apart two loads of the same handler: the first gets 1, the second 2, and each routine
  // later erases just its own entry.
  int number = ++Now().loadsSoFar;
  Now().delayers.push_back({request.handler, number, instance->StartRoutine(LoadAfterDelay(request, number))});
}

// The request is taken by value, because the routine goes on after its caller has returned and a
// reference would dangle.
Routine WindowManager::LoadAfterDelay(WindowRequest request, int number) {
  co_await RealSeconds(windowLoadingDelay);
  RaycastBlocker().TryDeactivate(instance->Id());
  bool isCreated = Guarded("loading a window",
                           [&] { InstantiateAndInitializeWindow(request, LoadWindowTemplate(request.handler)); });
  // Erased after the window has joined pendingWindows, so IsAnyWindowInMotion has no gap between
  // the two. It goes after a failed load too, and before the queue is run, or CanShowImmediate
  // would still ask a window that isn't coming.
  std::erase_if(Now().delayers, [number](const WindowLoadingDelayer& load) { return load.number == number; });
  if (isCreated)
    Lifecycle::StartNew();  // this frame's starts are over, and it would be drawn once with its panel at full size
  else
    InternalAutoExecuteQueue();  // those behind it wait for a window that will never close
}

void WindowManager::InstantiateAndInitializeWindow(const WindowRequest& request, Ref<AWindowBase> model) {
  Ref<AWindowBase> window = Copy(model, WindowsParent());
  Now().pendingWindows.push_back(window);
  // Comes before the initializer, which thus finds a window that has its handler, hooks and cover.
  InitializeWindow(request.handler, *window, true);
  // An initializer that fails doesn't undo the window: the result of Guarded is ignored here, and
  // the load still counts as done. The cast yields the address of the window's own class, as
  // WindowRequest turns the void* straight back into that class.
  if (request.initialize)
    Guarded("initializing a window", [&] { request.initialize(request.handler.WindowType().cast(window.Get())); });
}

void WindowManager::RegisterExistingWindow(const IWindowHandler& handler, Ref<AWindowBase> windowInstance,
                                           bool isOpened) {
  if (!handler) throw std::invalid_argument("handler");
  if (!windowInstance) throw std::invalid_argument("windowInstance");
  InitializeWindow(handler, *windowInstance, isOpened);
}

// Validation goes first, so that a cover it adds is among the renderers when SetupWindow
// recalculates the orders. A window that isn't opened yet joins the active ones later, in
// PutOnTop.
void WindowManager::InitializeWindow(const IWindowHandler& windowHandler, AWindowBase& windowInstance, bool isOpened) {
  WindowValidator::ValidateWindow(windowInstance);
  UtilityPrivate::SetupWindow(windowInstance, windowHandler);
  if (!isOpened) return;
  Now().AddActive(windowInstance);
  Debug_ActiveWindowsChanged();
}

Ref<Transform> WindowManager::WindowsParent() {
  // A reference into the state, so that a parent made here is kept for the next call. It is made
  // anew whenever the kept one is empty.
  Ref<Transform>& parent = Now().windowsParent;
  if (!parent) parent = SceneObject::Create("windows-parent").transform;
  return parent;
}

// Content keeps what it has read. Should there be nothing, that is reported when the window is asked for.
std::shared_ptr<ResourceRequestHolder> WindowManager::StartLoading(const IWindowHandler& windowHandler) {
  auto holder = std::make_shared<ResourceRequestHolder>();
  // The task shares the holder and copies the path, so neither the caller's holder nor
  // windowHandler has to last until it runs.
  MainThread::Run([holder, path = windowHandler.ResourcesPath()] {
    holder->isDone = true;
    Content::LoadTemplate(path);
  });
  return holder;
}

void ResourceRequestHolder::CreateWindow(const WindowRequest& request) const {
  if (!isDone) throw std::logic_error("IsDone = False");
  // The holder keeps no template. The window takes the usual way by its path, delay included.
  WindowManager::InternalLoadAndShowWindow(request);
}

}  // namespace UIWindowManager
