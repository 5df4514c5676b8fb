#pragma once
#include "game/core/util/Singleton.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/SceneType.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/manager/WindowAsyncLoadingOperation.h"

class ActivationStack;
class Raycaster;

namespace UIWindowManager {
class QueuedWindowHandler;
class WindowsQueue;

// Opens the game's windows, stacks them, and lets those wait that can't open yet:
//   WindowManager::CreateOrEnqueueWindow(WindowHandler::Win, [=](UIWinWindow& window) { window.score = stars; });
// A window is there 0.1 s of real time later; meanwhile nothing can be touched. Questions go to WindowManager::Utility.
class WindowManager : public Singleton<WindowManager> {
 public:
  static constexpr const char* WINDOWS_RESOURCES_FOLDER_PATH = "UI/Windows/";
  static constexpr const char* DEFAULT_SORTING_LAYER_NAME = "UI";
  static constexpr int DEFAULT_SORTING_ORDER = 100;
  static constexpr int DEFAULT_SORTING_ORDER_SPACING = 100;
  static constexpr int DEFAULT_SORTING_ORDER_SPACING_FOR_DYNAMIC_EFFECTS = 10;

  class Utility;
  class UtilityDebug;
  class UtilityPrivate;
  class WindowValidator;

  // Asked when a window's turn has come: is it still wanted?
  using Validator = std::function<bool()>;

  class AutoExecutionValidationEventArgs {
   public:
    bool IsAutoExecutionAllowed() const { return isAutoExecutionAllowed; }
    void DisallowAutoExecution() { isAutoExecutionAllowed = false; }

   private:
    bool isAutoExecutionAllowed = true;
  };

  Ref<Raycaster> raycastBlockerRaycaster;  // enabled, it takes every touch
  FIELDS(WindowManager, Singleton, raycastBlockerRaycaster)

  // At once, over whatever is open.
  template <class T>
  static void CreateWindowImmediate(const TWindowHandler<T>& windowHandler,
                                    WindowInitializator<T> windowInitializator = {}) {
    InternalLoadAndShowWindow({windowHandler, std::move(windowInitializator)});
  }
  // At once when no other window is in the way; else when its turn comes in the queue of this scene. One that is kept
  // comes back with the next scene of this kind, should this one end first.
  template <class T>
  static void CreateOrEnqueueWindow(const TWindowHandler<T>& windowHandler,
                                    WindowInitializator<T> windowInitializator = {}, Validator queueValidator = {},
                                    bool keepInqueueUntilShown = false) {
    ShowOrEnqueue({{windowHandler, std::move(windowInitializator)}, std::move(queueValidator), keepInqueueUntilShown});
  }
  // When such a scene is next entered.
  template <class T>
  static void ScheduleWindowCreation(const SceneType& scene, const TWindowHandler<T>& windowHandler,
                                     WindowInitializator<T> windowInitializator = {}, Validator queueValidator = {},
                                     bool keepInqueueUntilShown = false) {
    Schedule(scene,
             {{windowHandler, std::move(windowInitializator)}, std::move(queueValidator), keepInqueueUntilShown});
  }
  // In such a scene, be it this one or a later one.
  template <class T>
  static void EnqueueOrScheduleWindow(const SceneType& scene, const TWindowHandler<T>& windowHandler,
                                      WindowInitializator<T> windowInitializator = {}, Validator queueValidator = {},
                                      bool keepInqueueUntilShown = false) {
    if (scene.IsCurrent() && !IsSceneLoading())
      CreateOrEnqueueWindow(windowHandler, windowInitializator, queueValidator, keepInqueueUntilShown);
    else
      ScheduleWindowCreation(scene, windowHandler, windowInitializator, queueValidator, keepInqueueUntilShown);
  }
  // Other names of the first three.
  template <class T>
  static void ShowWindowImmediate(const TWindowHandler<T>& windowHandler,
                                  WindowInitializator<T> windowInitializator = {}) {
    CreateWindowImmediate(windowHandler, windowInitializator);
  }
  template <class T>
  static void ShowOrEnqueueWindow(const TWindowHandler<T>& windowHandler,
                                  WindowInitializator<T> windowInitializator = {}, Validator queueValidator = {},
                                  bool keepInqueueUntilShown = false) {
    CreateOrEnqueueWindow(windowHandler, windowInitializator, queueValidator, keepInqueueUntilShown);
  }
  template <class T>
  static void ScheduleWindow(const SceneType& scene, const TWindowHandler<T>& windowHandler,
                             WindowInitializator<T> windowInitializator = {}, Validator queueValidator = {},
                             bool keepInqueueUntilShown = false) {
    ScheduleWindowCreation(scene, windowHandler, windowInitializator, queueValidator, keepInqueueUntilShown);
  }

  template <class T>
  static WindowAsyncLoadingOperation<T> LoadWindowAsync(const TWindowHandler<T>& windowHandler) {
    return {windowHandler, StartLoading(windowHandler)};
  }
  // For a window that came with its scene. Throws std::invalid_argument when either is missing.
  static void RegisterExistingWindow(const IWindowHandler& handler, Ref<AWindowBase> windowInstance, bool isOpened);

  static void CloseAllWindowsAndClearCurrentQuque();
  // Shows the next queued window, whatever is on the screen, unless the queue is running already.
  static void ExecuteQueue();
  static bool IsQueueExecuting();
  static WindowsQueue& CurrentSceneWindowsQueue();

  static void WhenInitialized(std::function<void()> action);
  static ActivationStack& RaycastBlocker();  // while anybody holds it, nothing of the interface can be touched
  static Ref<Transform> WindowsParent();     // goes with its scene
  static inline bool HandleBackButton = true;

  // Raised for every window, after its own event of that name.
  static inline Event<IWindow&> AnyMotionStart, AnyMotionEnd, AnyOpening, AnyOpened, AnyClosing, AnyClosed;
  static inline Event<> QueueExecutingCompleted;
  // A scene has been entered, and its queue is about to run.
  static inline Event<AutoExecutionValidationEventArgs&> WindowsQuqueAutoExequtingValidation;
  static inline Event<> Debug_ActiveWindowsChanged, Debug_CurrentQueueChanged, Debug_ScheduleChanged;

  // For written scenes, by its template alone: call WindowManager OpenWindow "UI/Windows/Pause"
  void OpenWindow(std::string resourcesPath) { CreateWindowImmediate(WindowHandler::FromResouresPath(resourcesPath)); }
  OPERATIONS(Singleton, OpenWindow)

  void OnFrame() override;
  void OnLateFrame() override;
  void OnDestroyed() override;

 protected:
  void Initialize() override;

 private:
  friend ResourceRequestHolder;
  struct State;
  static State& Now();

  struct QueueRequest {
    WindowRequest window;
    Validator validator;
    bool keepInqueueUntilShown;
    QueuedWindowHandler Entry() const;
  };
  static bool IsSceneLoading();
  static void ShowOrEnqueue(const QueueRequest& request);
  static void Schedule(const SceneType& scene, const QueueRequest& request);
  static void InternalExecuteQueue();
  static void InternalAutoExecuteQueue();
  static void ClearCurrentQueue();
  static void ClearCurrentQueueAndRescheduleWindows();

  // In manager/WindowLoading.cpp
  static void InternalLoadAndShowWindow(const WindowRequest& request);
  static Routine LoadAfterDelay(WindowRequest request, int number);
  static void InstantiateAndInitializeWindow(const WindowRequest& request, Ref<AWindowBase> model);
  static void InitializeWindow(const IWindowHandler& windowHandler, AWindowBase& windowInstance, bool isOpened);
  static std::shared_ptr<ResourceRequestHolder> StartLoading(const IWindowHandler& windowHandler);

  void SceneLoadingRequestedHandler(const std::string& name);
  void SceneLoadedAndActivatedHandler(const std::string& name);
  void OnSaveGameLoaded();
  static Routine AutoExecuteInNextFrame();

  RoutineHandle autoExecutorDelayer;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowManager;

#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
