#pragma once
#include "game/core/events/EventManager.h"
#include "game/level/night/DarkModeManager.h"

// Its object is there only after dark. It hears of a change also while it is inactive.
class DarkModeLightDisabler : public Component {
 public:
  bool enableLightOnlyForNight = false;  // not in a level of mere dusk
  FIELDS(DarkModeLightDisabler, Component, enableLightOnlyForNight)

  void UpdateEnabling() {
    object.SetActive(DarkModeManager::IsDark() && (!enableLightOnlyForNight || DarkModeManager::instance->IsNight()));
  }

  void OnCreated() override {
    EventManager::darkModeStateChange.Add(this, &Self::UpdateEnabling);
    UpdateEnabling();
  }
  void OnDestroyed() override { EventManager::darkModeStateChange.Remove(this, &Self::UpdateEnabling); }
};
