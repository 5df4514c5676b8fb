#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/inventory/lights/PassivelightPlayerData.h"
#include "game/data/inventory/lights/SpotlightPlayerData.h"
#include "game/data/records/SpriteSheet.h"
#include "game/data/records/level/LevelWeather.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Event.h"

class Canvas;
class GradientsData;
class Material;
struct Gradient;

// What the night changes of the main camera, and gives back.
struct CameraSettings {
  bool clears = true;
  LayerMask cullingMask;
  int depth = 0;
};

// Sets the night of a level up and tears it down. It also holds the player's lights, for the whole run.
//   SetDarkModeSettings with the level's data, EnabletDarkMode once the tower stands, SetDarkModeState on leaving.
class DarkModeManager : public Singleton<DarkModeManager> {
 public:
  static inline Event<bool> EnabledAndInitialized;
  static bool IsDark() { return instance && instance->isDarkModeEnable; }

  std::string lightResourcePath, dayNightSpritePath;
  Ref<Material> lightOverlayMaterial;
  LayerMask layersNameForRendering, layersNameForRenderingUICamera;
  std::vector<std::string> scenesNameAllowDarkMode;
  SpotlightPlayerData spotlightData;
  PassivelightPlayerData passiveLightData;
  FIELDS(DarkModeManager, Singleton, lightResourcePath, dayNightSpritePath, lightOverlayMaterial,
         layersNameForRendering, layersNameForRenderingUICamera, scenesNameAllowDarkMode, spotlightData,
         passiveLightData)

  bool isDarkModeEnable = false;  // night is wanted in this level, or has fallen
  Ref<Camera> currentCamera;

  void SetDarkModeSettings(const DarkModeContainer& settings);
  bool CheckScenes() const;  // whether night may fall in the active one
  void EnabletDarkMode();
  void DisableDarkMode();
  void SetDarkModeState();  // ends a night, or forces one
  OPERATIONS(Singleton, SetDarkModeState)

  bool IsEnabledAndInitialized() const { return isEnabledAndInitialized; }
  bool IsNight() const { return container.isDarkModeMarkerEnable; }  // and not only dusk
  const DarkModeContainer& GetDarkModeContainer() const { return container; }

  // At night, windows have a camera of their own.
  Ref<Camera> GetOrCreateUICamera();
  void DestroyUICamera();
  void SetUICamera();
  Ref<Camera> UiCamera() const { return uiCamera; }
  Ref<Camera> CurrentCamera() const { return currentCamera; }
  bool IsSecondCameraEnable() const { return isDarkModeEnable && currentCamera; }
  void SetSecondCameraDepth(int depth, float delay);

  const Gradient& GetGradient(GameSeason season) const;  // white, when there are none
  void LoadDayNightSprite(const std::string& season) { dayNightSprites = SpriteSheet(dayNightSpritePath + season); }
  Ref<Sprite> GetDayNightSprite(const std::string& name) const { return dayNightSprites.GetSprite(name); }
  Ref<SceneObject> LightTemplate(const std::string& name) const;

  void OnStart() override;

 private:
  void SetCameras();
  void SetLightSystem();
  Camera& AddCamera(const std::string& name);
  void SetCurrentCumeraSettings(const CameraSettings& settings);
  void ChangeCanvas(bool isDarkBackground);
  void ForceNight();
  void SetIsEnabledAndInitialized(bool value);

  DarkModeContainer container;
  CameraSettings initialCameraSettings;
  Ref<SceneObject> dayNightController, lightCameraOblect;
  Ref<Camera> uiCamera;
  Ref<Canvas> windowsCanvas;
  Ref<GradientsData> gradientsData;
  SpriteSheet dayNightSprites;
  bool isEnabledAndInitialized = false;
};
