#include "game/ui/framework/windows/adapters/DarkModeEnabler.h"

#include "game/level/night/DarkModeManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"

namespace UIWindowManager::Adapters {

void DarkModeEnabler::OnCreated() { Scenes::Keep(object); }

void DarkModeEnabler::OnStart() {
  WindowManager::AnyOpening.Add(this, &DarkModeEnabler::OnAnyOpening);
  WindowManager::AnyClosed.Add(this, &DarkModeEnabler::OnAnyClosed);
  DarkModeManager::EnabledAndInitialized.Add(this, &DarkModeEnabler::OnNightChanged);
}

void DarkModeEnabler::OnAnyOpening(IWindow& window) {
  Ref<DarkModeManager> night = DarkModeManager::instance;
  if (!night) return;
  if (night->IsEnabledAndInitialized()) window.Canvas()->camera = night->GetOrCreateUICamera();
  windows.push_back(window);
}

void DarkModeEnabler::OnAnyClosed(IWindow& window) {
  std::erase(windows, Ref(window));
  Ref<DarkModeManager> night = DarkModeManager::instance;
  if (night && night->IsEnabledAndInitialized() && !WindowManager::Utility::IsAnyWindowOpenedOrQueued())
    night->DestroyUICamera();
}

void DarkModeEnabler::OnNightChanged(bool isNight) {
  std::erase(windows, nullptr);
  DarkModeManager& night = *DarkModeManager::instance;
  Ref<Camera> byDay = night.currentCamera ? night.currentCamera : Camera::Main();
  for (const Ref<IWindow>& window : windows) window->Canvas()->camera = isNight ? night.GetOrCreateUICamera() : byDay;
}

}  // namespace UIWindowManager::Adapters
