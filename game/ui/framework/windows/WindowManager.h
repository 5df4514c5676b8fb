#pragma once
#include <deque>
#include <map>

#include "game/core/util/Singleton.h"
#include "game/ui/framework/windows/SceneType.h"
#include "game/ui/framework/windows/WindowHandler.h"

class Raycaster;

namespace UIWindowManager {
namespace Windows {
class AWindowBase;
}

// Opens the game's windows. Whoever opens one may tell it what it has to know; the window reads that in its OnStart:
//   WindowManager::CreateOrEnqueueWindow(WindowHandler::Win, [=](UIWinWindow& window) { window.score = stars; });
// It is there 0.1 s of real time later. Meanwhile nothing can be touched.
class WindowManager : public Singleton<WindowManager> {
 public:
  using AWindowBase = Windows::AWindowBase;
  template <class T>
  using Initializator = std::function<void(std::type_identity_t<T>&)>;

  Ref<Raycaster> raycastBlocker;  // enabled, it takes every touch
  FIELDS(WindowManager, Singleton, raycastBlocker)

  // At once, over whatever is open.
  template <class T>
  static void CreateWindowImmediate(const TWindowHandler<T>& window, Initializator<T> initializator = {}) {
    instance->Load(MakeRequest(window, std::move(initializator)));
  }
  // At once when no other window is in the way; else when its turn comes in the queue of this scene.
  template <class T>
  static void CreateOrEnqueueWindow(const TWindowHandler<T>& window, Initializator<T> initializator = {}) {
    instance->LoadOrEnqueue(MakeRequest(window, std::move(initializator)));
  }
  // When such a scene is next entered.
  template <class T>
  static void ScheduleWindowCreation(const SceneType& scene, const TWindowHandler<T>& window,
                                     Initializator<T> initializator = {}) {
    Enqueue(instance->scheduledWindowsQueues[scene], MakeRequest(window, std::move(initializator)));
  }
  // In such a scene, be it this one or a later one.
  template <class T>
  static void EnqueueOrScheduleWindow(const SceneType& scene, const TWindowHandler<T>& window,
                                      Initializator<T> initializator = {}) {
    if (IsNow(scene))
      CreateOrEnqueueWindow(window, std::move(initializator));
    else
      ScheduleWindowCreation(scene, window, std::move(initializator));
  }

  // Raised for every window, after its own event of that name.
  static inline Event<AWindowBase&> AnyOpening, AnyOpened, AnyClosing, AnyClosed;

  // By its template alone, whatever its class: call WindowManager OpenWindow "UI/Windows/Pause"
  void OpenWindow(std::string resourcesPath) { CreateWindowImmediate(TWindowHandler<AWindowBase>{resourcesPath}); }
  OPERATIONS(Singleton, OpenWindow)

  static bool IsAnyWindowOpened() {
    return !instance->activeWindows.empty() || !instance->loads.empty();
  }                                   // or about to open
  static bool IsAnyWindowInMotion();  // those to come included
  static Ref<AWindowBase> TopmostWindow();

  void OnFrame() override;

 protected:
  void Initialize() override;

 private:
  friend Windows::AWindowBase;
  struct Request {
    std::string path;  // of the template
    const Type& type;  // of the window that it carries
    std::function<void(void*)> initialize;
  };
  using WindowsQueue = std::multimap<int, Request>;  // by priority, then in the order of arrival

  // The window's class may be unknown to the caller who has nothing to tell it.
  template <class T>
  static Request MakeRequest(const TWindowHandler<T>& window, Initializator<T> initializator) {
    return {std::string(window.ResourcesPath), Type::Named(TypeName<T>()), [initializator](void* created) {
              if (initializator) initializator(*static_cast<T*>(created));
            }};
  }
  static bool IsNow(const SceneType& scene);
  static void Enqueue(WindowsQueue& queue, Request request);

  void LoadOrEnqueue(Request request);
  bool CanShowImmediate() const;
  void Load(Request request);
  Routine LoadAfterDelay(Request request);
  void Create(const Request& request);
  void ExecuteQueue();

  // What windows tell of themselves.
  void PutOnTop(AWindowBase& window);
  void Remove(AWindowBase& window);

  void OnSceneLoadingRequested(const std::string& name);
  void OnSceneLoadedAndActivated(const std::string& name);
  Routine ExecuteQueueInNextFrame();

  std::vector<Ref<AWindowBase>> activeWindows;  // the topmost last
  std::deque<std::string> loads;                // the paths of those that are there in a moment
  WindowsQueue currentSceneWindowsQueue;
  std::map<SceneType, WindowsQueue> scheduledWindowsQueues;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowManager;
