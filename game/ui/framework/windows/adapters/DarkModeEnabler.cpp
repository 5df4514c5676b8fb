#include "game/level/night/DarkModeManager.h"
#include "game/ui/framework/windows/IWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager::Adapters {

// At night windows are shown by a camera of their own, so that the darkness does not lie on them.
class DarkModeEnabler : public Component {
 public:
  FIELDS(DarkModeEnabler, Component)

  void OnCreated() override;
  void OnStart() override;

 private:
  void OnAnyOpening(IWindow& window);
  void OnAnyClosed(IWindow& window);
  void OnNightChanged(bool isNight);

  std::vector<Ref<IWindow>> windows;  // those that follow the night's changes
};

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
