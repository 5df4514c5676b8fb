/*
 * Lays out the fog once, when the level is set up, and has nothing to start or stop afterwards.
 * InitializeInLevel() replaces the defaults with the level's settings, and SetFogData() then gives
 * each layer a density and a height by its place in the list. Without fog the whole object is
 * switched off.
 */
#include "game/data/records/level/LevelData.h"
#include "game/level/weather/FogLayerController.h"
#include "game/level/weather/WorldEvent.h"

namespace Logic::Global::WorldEvents {

// Banks of fog that lie over a whole level, ever thinner from the ground up.
class FogWorldEvent : public WorldEvent {
 public:
  std::vector<Ref<FogLayerController>> layers;  // the lowest first
  float fogDensity = 0.5f, fogDensityStep = 0.1f;
  float fogHeightStep = 2, fogStartHeight = -15;
  FIELDS(FogWorldEvent, WorldEvent, layers, fogDensity, fogDensityStep, fogHeightStep, fogStartHeight)

  void InitializeInLevel(Ref<LevelData> data) override;
  void StartEvent() override {}
  void ForceStopEvent() override {}
  void SetFogData();
};

void FogWorldEvent::InitializeInLevel(Ref<LevelData> data) {
  bool isFoggy = data && data->levelFogSettings.enableFog;
  object.SetActive(isFoggy);
  if (!isFoggy) return;
  currentLevelData = data;
  fogDensity = data->levelFogSettings.fogDensity;
  fogDensityStep = data->levelFogSettings.fogDensityStep;
  fogHeightStep = data->levelFogSettings.fogHeight;
  SetFogData();
  eventActive = true;
}

void FogWorldEvent::SetFogData() {
  float below = 0;
  for (const Ref<FogLayerController>& layer : layers) {
    // With the defaults, the third layer gets 0.5 - 0.1 * 2 = 0.3 at a height of -11. The seventh
    // would fall to -0.1 and is held at 0.
    layer->SetFogDensity(std::max(0.0f, fogDensity - fogDensityStep * below));
    Vector3 place = layer->transform.Position();
    place.y = fogStartHeight + fogHeightStep * below++;
    layer->transform.SetPosition(place);
  }
}

}  // namespace Logic::Global::WorldEvents
