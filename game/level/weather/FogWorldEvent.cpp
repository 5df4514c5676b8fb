#include "game/level/weather/FogWorldEvent.h"

#include "game/data/records/level/LevelData.h"
#include "game/level/weather/FogLayerController.h"

namespace Logic::Global::WorldEvents {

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
    layer->SetFogDensity(std::max(0.0f, fogDensity - fogDensityStep * below));
    Vector3 place = layer->transform.Position();
    place.y = fogStartHeight + fogHeightStep * below++;
    layer->transform.SetPosition(place);
  }
}

}  // namespace Logic::Global::WorldEvents
