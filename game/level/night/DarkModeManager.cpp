/*
 * Builds and removes the night of a level: cameras, canvases, light overlay and
 * DayNightController. SetDarkModeSettings stores what the level wants, EnabletDarkMode builds it
 * once, and DisableDarkMode takes it apart and puts the saved camera settings back.
 * isDarkModeEnable says that night is wanted, isEnabledAndInitialized that it has been built. The
 * camera for windows is made when first asked for.
 */
#include "game/level/night/DarkModeManager.h"

#include "game/core/events/EventManager.h"
#include "game/data/records/scenery/GradientsData.h"
#include "game/level/night/DayNightController.h"
#include "game/level/night/LightImageEffect.h"
#include "game/level/night/TowerLights.h"
#include "game/level/scenery/cloud.h"
#include "game/player/tower/Tower.h"
#include "game/services/config/RemoteConfigurator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Tween.h"

static bool IsNightSwitchedOff() { return RemoteConfigurator::GetBool("NightModeDisabled"); }

void DarkModeManager::OnStart() {
  gradientsData = Content::Load<GradientsData>(GradientsData::PackagedAt);
  // The night can do without this data, as GetGradient then answers white.
  if (!gradientsData)
    GameMessages::SendMessage(std::string("Cannot find data at ") + GradientsData::PackagedAt, true, false);
  spotlightData.InitializeDataReader();
  passiveLightData.InitializeDataReader();
}

void DarkModeManager::SetDarkModeSettings(const DarkModeContainer& settings) {
  if (IsNightSwitchedOff()) return;
  container = settings;
  isDarkModeEnable = settings.isDarkModeEnable;
}

bool DarkModeManager::CheckScenes() const {
  return std::ranges::count(scenesNameAllowDarkMode, Scenes::Active().Name());
}

void DarkModeManager::EnabletDarkMode() {
  // A second call while the night stands must do nothing, or the night's own camera settings would
  // be saved as the initial ones.
  if (IsNightSwitchedOff() || !isDarkModeEnable || isEnabledAndInitialized) return;
  SetCameras();
  // Follows SetCameras, because the canvases are handed the camera found there.
  ChangeCanvas(true);
  dayNightController = Copy(LightTemplate("DayNightController"), {}, {});
  // Announced last, so that listeners find cameras, canvases and sky in place.
  SetIsEnabledAndInitialized(true);
}

void DarkModeManager::SetCameras() {
  currentCamera = Camera::Main();
  // Saved before the lines below change them, for DisableDarkMode to put back.
  initialCameraSettings = {currentCamera->clears, currentCamera->layers, currentCamera->order};
  currentCamera->object.SetLayer(Layers::Number("Water"));
  currentCamera->background = Color::Clear;
  // Order -2 lies below the -1 that AddCamera gives.
  SetCurrentCumeraSettings({true, layersNameForRendering, -2});
  SetLightSystem();
}

void DarkModeManager::SetLightSystem() {
  Camera& lightCamera = AddCamera("LightCamera");
  lightCamera.SetEnabled(false);  // it never draws on the screen
  lightCameraOblect = lightCamera.object;
  if (currentCamera->Get<Lumbrel::LightImageEffect>()) return;
  auto& overlay = currentCamera->object.Add<Lumbrel::LightImageEffect>();
  overlay.lightCamera = lightCamera;
  overlay.lightPixelSize = 0.15f;
  overlay.lightOverlayMaterial = lightOverlayMaterial;
  overlay.lightSourcesLayer = Layers::Number("Light");
}

// Below the main one, and drawing after it.
Camera& DarkModeManager::AddCamera(const std::string& name) {
  SceneObject& holder = SceneObject::Create(name, currentCamera->transform);
  holder.SetLayer(Layers::Number("Water"));
  Camera& camera = holder.Add<Camera>();
  camera.order = -1;
  camera.background = Color::Clear;
  return camera;
}

void DarkModeManager::SetCurrentCumeraSettings(const CameraSettings& settings) {
  currentCamera->clears = settings.clears;
  currentCamera->layers = settings.cullingMask;
  currentCamera->order = settings.depth;
}

void DarkModeManager::ChangeCanvas(bool isDarkBackground) {
  // World canvases are left alone both ways. At night the main UI leaves its camera, the other
  // camera canvases follow the main one, and the windows canvas is remembered for SetUICamera.
  for (const Ref<Canvas>& canvas : FindInActiveScene<Canvas>()) {
    if (!isDarkBackground) {
      if (canvas->mode != CanvasMode::World) canvas->mode = CanvasMode::Camera;
    } else if (canvas->mode == CanvasMode::Camera) {
      if (canvas->Name() == "CanvasMainUI")
        canvas->mode = CanvasMode::Over;
      else
        canvas->camera = currentCamera;
      if (canvas->Name() == "CanvasWindows") windowsCanvas = canvas;
    }
  }
  if (container.isDarkModeCloudsEnable) return;
  for (const Ref<cloud>& each : FindInActiveScene<cloud>()) each->object.SetActive(false);
}

void DarkModeManager::DisableDarkMode() {
  // The sky removes the player's lights, so this comes before the sky itself is destroyed.
  if (Ref<DayNightController> sky = DayNightController::instance) {
    sky->DestroySpotlight();
    sky->DestroyLamp();
  }
  Destroy(lightCameraOblect);
  if (currentCamera) Destroy(Ref<Component>(currentCamera->Get<Lumbrel::LightImageEffect>()));
  ChangeCanvas(false);
  Destroy(dayNightController);
  if (currentCamera) SetCurrentCumeraSettings(initialCameraSettings);
  // Cleared before the event that the next line may raise, so its listeners already get false from
  // IsDark.
  isDarkModeEnable = false;
  SetIsEnabledAndInitialized(false);
  DestroyUICamera();
}

void DarkModeManager::SetDarkModeState() {
  if (isDarkModeEnable || isEnabledAndInitialized)
    DisableDarkMode();
  else
    ForceNight();
  // Raised after the change, because listeners such as DarkModeLight read IsDark again.
  EventManager::darkModeStateChange();
}

void DarkModeManager::ForceNight() {
  // The container is filled before EnabletDarkMode, since DayNightController takes its speed from
  // it on creation. With 40 seconds given, the 24 hours are timed to take 39.5.
  isDarkModeEnable = true;
  container.isDarkModeMarkerEnable = true;
  container.isFireflyEnable = container.isLightingEnable = false;
  container.sunTime = {0, 24};
  container.speedSunFollow = 40;
  EnabletDarkMode();
  CallAfter(0.1f, Clock::Real, this, &TowerLights::PlaceForNight);
}

void DarkModeManager::SetIsEnabledAndInitialized(bool value) {
  // std::exchange gives the old value, so setting the same state twice raises no second event.
  if (std::exchange(isEnabledAndInitialized, value) != value) EnabledAndInitialized(value);
}

// It stands far from the level, so that it sees nothing but its windows.
Ref<Camera> DarkModeManager::GetOrCreateUICamera() {
  if (uiCamera) return uiCamera;
  uiCamera = AddCamera("UICamera");
  uiCamera->transform.SetPosition({999, 999, currentCamera->transform.Position().z});
  uiCamera->size = currentCamera->size;
  // Without clearing, what the earlier cameras drew stays visible behind the windows.
  uiCamera->clears = false;
  uiCamera->layers = layersNameForRenderingUICamera;
  return uiCamera;
}

// It is forgotten at once: a window that opens in this same frame needs a new one.
void DarkModeManager::DestroyUICamera() {
  // The canvas returns to the main camera first, so it does not stay with the one being destroyed.
  if (windowsCanvas && currentCamera) windowsCanvas->camera = currentCamera;
  if (uiCamera) Destroy(Ref<SceneObject>(std::exchange(uiCamera, nullptr)->object));
}

void DarkModeManager::SetUICamera() {
  if (windowsCanvas) windowsCanvas->camera = GetOrCreateUICamera();
}

void DarkModeManager::SetSecondCameraDepth(int depth, float delay) {
  // The camera is captured now, so a later change of currentCamera does not redirect the delayed
  // call.
  CallAfter(delay, Clock::Game, currentCamera, [camera = currentCamera, depth] { camera->order = depth; });
}

const Gradient& DarkModeManager::GetGradient(GameSeason season) const {
  // Static, because the method returns a reference to it.
  static const Gradient white;
  if (!gradientsData) return white;
  return season == GameSeason::Desert ? gradientsData->desertSunGlowColor : gradientsData->summerSunGlowColor;
}

Ref<SceneObject> DarkModeManager::LightTemplate(const std::string& name) const {
  return Content::LoadTemplate(lightResourcePath + name);
}
