#pragma once
#include "game/level/weather/WorldEvent.h"

namespace Logic::Global::WorldEvents {

class FogLayerController;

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

}  // namespace Logic::Global::WorldEvents
