#include "game/ui/framework/windows/WindowManager.h"

#include <algorithm>

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/Logger.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowsDataHolder.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"

namespace UIWindowManager {

namespace {
constexpr int sortingOrderSpacing = 100;
constexpr float loadingDelay = 0.1f;
}  // namespace

void WindowManager::Initialize() {
  LoadingScreen::SceneLoadingRequested.Add(this, &WindowManager::OnSceneLoadingRequested);
  LoadingScreen::SceneLoadedAndActivated.Add(this, &WindowManager::OnSceneLoadedAndActivated);
  InitController::LegacyInitSceneLoadingRequested.Add(this, &WindowManager::OnSceneLoadingRequested);
  InitController::LegacyInitSceneLoadedAndActivated.Add(this, &WindowManager::OnSceneLoadedAndActivated);
}

void WindowManager::OnFrame() {
  if (Input::BackDown() && !activeWindows.empty() && !IsAnyWindowInMotion()) activeWindows.back()->Back();
}

bool WindowManager::IsNow(const SceneType& scene) {
  return scene == SceneType::Current() && !LoadingScreen::instance->IsLoading();
}

void WindowManager::Enqueue(WindowsQueue& queue, Request request) {
  int priority = WindowsDataHolder::Of(request.path).priority;
  queue.emplace(priority, std::move(request));
}

void WindowManager::LoadOrEnqueue(Request request) {
  if (CanShowImmediate())
    Load(std::move(request));
  else
    Enqueue(currentSceneWindowsQueue, std::move(request));
}

// The window on top, or that will be there in a moment, decides whether others may open over it.
bool WindowManager::CanShowImmediate() const {
  if (!loads.empty()) return WindowsDataHolder::Of(loads.back()).AllowOthersShowOverlayed();
  return activeWindows.empty() || WindowsDataHolder::Of(activeWindows.back()->ResourcesPath).AllowOthersShowOverlayed();
}

void WindowManager::Load(Request request) { StartRoutine(LoadAfterDelay(std::move(request))); }

Routine WindowManager::LoadAfterDelay(Request request) {
  loads.push_back(request.path);
  raycastBlocker->SetEnabled(true);
  co_await RealSeconds(loadingDelay);
  loads.pop_front();
  raycastBlocker->SetEnabled(!loads.empty());
  Create(request);
}

void WindowManager::Create(const Request& request) {
  Ref<SceneObject> model = Content::LoadTemplate(request.path);
  Ref<AWindowBase> modelWindow = model ? model->Get<AWindowBase>() : nullptr;
  if (!modelWindow || !modelWindow->GetType().Is(request.type)) {
    Dev::Logger::LogError("There is no " + request.type.name + " at " + request.path);
    return ExecuteQueue();
  }
  Ref<AWindowBase> window = Copy(modelWindow);
  window->ResourcesPath = request.path;
  PutOnTop(*window);
  Guarded("window", [&] { request.initialize(request.type.cast(window.Get())); });
  if (!window->manualActivation) window->ShowWindow();
}

void WindowManager::PutOnTop(AWindowBase& window) {
  std::erase(activeWindows, Ref(window));
  int below = activeWindows.empty() ? 0 : activeWindows.back()->Get<Canvas>()->order;
  window.Get<Canvas>()->order = below + sortingOrderSpacing;
  activeWindows.push_back(window);
}

void WindowManager::Remove(AWindowBase& window) { std::erase(activeWindows, Ref(window)); }

// Queued windows come one after another, each when nothing covers the scene any more.
void WindowManager::ExecuteQueue() {
  bool isCovered =
      std::any_of(activeWindows.begin(), activeWindows.end(), [](const auto& window) { return window->Background(); });
  if (currentSceneWindowsQueue.empty() || isCovered || IsAnyWindowInMotion() || LoadingScreen::instance->IsLoading())
    return;
  Load(currentSceneWindowsQueue.extract(currentSceneWindowsQueue.begin()).mapped());
}

// Open windows go with their scene; those that are only asked for never come.
void WindowManager::OnSceneLoadingRequested(const std::string&) {
  StopRoutines();
  loads.clear();
  activeWindows.clear();
  currentSceneWindowsQueue.clear();
}

void WindowManager::OnSceneLoadedAndActivated(const std::string&) {
  raycastBlocker->SetEnabled(!loads.empty());
  currentSceneWindowsQueue.merge(scheduledWindowsQueues[SceneType::Current()]);
  StartRoutine(ExecuteQueueInNextFrame());
}

Routine WindowManager::ExecuteQueueInNextFrame() {
  co_await NextFrame();
  ExecuteQueue();
}

bool WindowManager::IsAnyWindowInMotion() {
  const auto& windows = instance->activeWindows;
  return !instance->loads.empty() ||
         std::any_of(windows.begin(), windows.end(), [](const auto& window) { return window->IsInMotion(); });
}

Ref<AWindowBase> WindowManager::TopmostWindow() {
  return instance->activeWindows.empty() ? nullptr : instance->activeWindows.back();
}

}  // namespace UIWindowManager
