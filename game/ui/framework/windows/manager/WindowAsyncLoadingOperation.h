#pragma once
#include "game/ui/framework/windows/IWindowHandler.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager {

// Whoever opens a window may tell it what it has to know, before it starts.
template <class T>
using WindowInitializator = std::function<void(std::type_identity_t<T>&)>;

// A window and its initializer, apart from their class. One who has nothing to tell need not know that class.
struct WindowRequest {
  template <class T>
  WindowRequest(const TWindowHandler<T>& handler, WindowInitializator<T> initializator) : handler(handler) {
    if (initializator) initialize = [initializator](void* window) { initializator(*static_cast<T*>(window)); };
  }
  IWindowHandler handler;
  std::function<void(void*)> initialize;
};

// A template that is read ahead of its use.
struct ResourceRequestHolder {
  bool isDone = false;

  // Throws std::logic_error unless it is done.
  void CreateWindow(const WindowRequest& request) const;
};

// Reads a window's template ahead, so that the window comes without a hitch, and opens it past every queue.
template <class T>
class WindowAsyncLoadingOperation {
 public:
  WindowAsyncLoadingOperation(TWindowHandler<T> windowHandler, std::shared_ptr<ResourceRequestHolder> requestHolder)
      : windowHandler(std::move(windowHandler)), requestHolder(std::move(requestHolder)) {}

  const TWindowHandler<T>& WindowHandler() const { return windowHandler; }
  bool IsDone() const { return requestHolder->isDone; }

  // Only once it is done; each call makes another window.
  void CreateWindowImmediate(WindowInitializator<T> windowInitializer = {}) const {
    requestHolder->CreateWindow({windowHandler, std::move(windowInitializer)});
  }
  // The routine that waits on the host; none when there is nothing to wait for.
  RoutineHandle CreateWindowWhenLoaded(Ref<Component> host, WindowInitializator<T> windowInitializer = {}) const {
    if (!IsDone()) return host->StartRoutine(CreateWhenDone(*this, std::move(windowInitializer)));
    CreateWindowImmediate(std::move(windowInitializer));
    return {};
  }

 private:
  static Routine CreateWhenDone(WindowAsyncLoadingOperation operation, WindowInitializator<T> windowInitializer) {
    while (!operation.IsDone()) co_await NextFrame();
    operation.CreateWindowImmediate(windowInitializer);
  }

  TWindowHandler<T> windowHandler;
  std::shared_ptr<ResourceRequestHolder> requestHolder;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowAsyncLoadingOperation;
