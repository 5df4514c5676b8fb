#pragma once
#include "game/level/weather/FogCloud.h"
#include "runtime/math/Random.h"

namespace Logic::Global::WorldEvents {

// One bank of the fog: a row of clouds, shifted by chance against the others.
class FogLayerController : public Component {
 public:
  std::vector<Ref<FogCloud>> clouds;  // all below it, unless content names them
  float layerAlpha = 1;
  float randomXAbsValue = 4;
  FIELDS(FogLayerController, Component, clouds, layerAlpha, randomXAbsValue)

  void FillRenderers() { clouds = GetAllBelow<FogCloud>(Inactive::Include); }

  void SetFogDensity(float density) {
    if (clouds.empty()) return;
    layerAlpha = density;
    for (const Ref<FogCloud>& each : clouds) {
      each->object.SetActive(true);
      each->SetFogDensity(density);
    }
    object.SetActive(density > 0);
  }

  void OnCreated() override {
    if (clouds.empty()) FillRenderers();
  }
  void OnStart() override {
    transform.SetPosition(transform.Position() + Vector3{Random::Shared().Range(-randomXAbsValue, randomXAbsValue), 0});
  }
};

}  // namespace Logic::Global::WorldEvents
