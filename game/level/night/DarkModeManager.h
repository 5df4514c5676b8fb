#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/object/Event.h"

class Camera;
struct DarkModeContainer;
#include "game/data/inventory/lights/PassivelightPlayerData.h"
#include "game/data/inventory/lights/SpotlightPlayerData.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Event.h"

// Least form: holds the player's lights; no night falls yet.
class DarkModeManager : public Singleton<DarkModeManager> {
 public:
  static inline Event<bool> EnabledAndInitialized;
  std::string lightResourcePath;
  SpotlightPlayerData spotlightData;
  PassivelightPlayerData passiveLightData;
  FIELDS(DarkModeManager, Singleton, lightResourcePath, spotlightData, passiveLightData)

  void OnStart() override {
    spotlightData.InitializeDataReader();
    passiveLightData.InitializeDataReader();
  }

  bool isDarkModeEnable = false;
  Ref<Camera> currentCamera;

  // Without darkness, windows need no camera of their own.
  Ref<Camera> GetOrCreateUICamera() { return Camera::Main(); }
  void DestroyUICamera() {}
  bool IsEnabledAndInitialized() const { return false; }
  void SetDarkModeState() {}
  void SetDarkModeSettings(const DarkModeContainer&) {}
  bool CheckScenes() const { return false; }
  void EnabletDarkMode() {}
  Ref<Camera> UiCamera() const { return nullptr; }
  Ref<Camera> CurrentCamera() const { return currentCamera; }
  bool IsSecondCameraEnable() const { return false; }
};
