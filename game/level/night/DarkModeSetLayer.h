#pragma once
#include "game/core/events/EventManager.h"
#include "game/level/night/DarkModeManager.h"

// At night, its object lies on the default layer for as long as a reward is shown.
class DarkModeSetLayer : public Component {
  FIELDS(DarkModeSetLayer, Component)

 public:
  void SetLayer(int layer) {
    if (DarkModeManager::IsDark()) object.SetLayer(layer);
  }
  void OpenUI() { SetLayer(Layers::Number("Default")); }
  void CloseUI() { SetLayer(initialLayer); }

  void OnCreated() override { initialLayer = object.Layer(); }
  void OnEnabled() override {
    EventManager::openUI.Add(this, &Self::OpenUI);
    EventManager::closeUI.Add(this, &Self::CloseUI);
  }
  void OnDisabled() override {
    EventManager::openUI.Remove(this, &Self::OpenUI);
    EventManager::closeUI.Remove(this, &Self::CloseUI);
  }

 private:
  int initialLayer = 0;
};
