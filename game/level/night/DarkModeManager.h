#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/object/Event.h"

class Camera;
#include "game/data/inventory/lights/PassivelightPlayerData.h"
#include "game/data/inventory/lights/SpotlightPlayerData.h"

// Least form: holds the player's lights; no night falls yet.
class DarkModeManager : public Singleton<DarkModeManager> {
 public:
  std::string lightResourcePath;
  SpotlightPlayerData spotlightData;
  PassivelightPlayerData passiveLightData;
  FIELDS(DarkModeManager, Singleton, lightResourcePath, spotlightData, passiveLightData)

  void OnStart() override {
    spotlightData.InitializeDataReader();
    passiveLightData.InitializeDataReader();
  }

  bool isDarkModeEnable = false;
  bool IsEnabledAndInitialized() const { return false; }
  void SetDarkModeState() {}
  static inline Event<bool> EnabledAndInitialized;
  Ref<Camera> UiCamera() const { return nullptr; }
  Ref<Camera> CurrentCamera() const { return nullptr; }
};
