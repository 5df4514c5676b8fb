#pragma once
#include <deque>

#include "game/data/records/level/LevelWeather.h"
#include "game/level/weather/KillThresholds.h"
#include "game/level/weather/WorldEvent.h"

namespace Logic::Global::WorldEvents {

namespace Thunder {
class ThunderBallLightning;
class ThunderClouds;
}  // namespace Thunder

// After so many kills clouds gather, and send ball lightnings across the field, one after another.
class ThunderWorldEvent : public WorldEvent {
 public:
  enum class EventState { NONE, TUNED, READY, LAUNCH, CLOUDS, BALL_LIGHTNING, FADING, ENDED };
  struct Vector3MinMaxValues {
    Vector3 minValue, maxValue;
    RECORD(minValue, maxValue)
  };

  Ref<SceneObject> ballTemplate;
  Ref<Thunder::ThunderClouds> thunderClouds;
  float pauseBeforeBallSpawning = 2;
  Vector3MinMaxValues ballSpawnRanges, ballEndRanges;  // in shares of the view, with the player on the left
  FIELDS(ThunderWorldEvent, WorldEvent, ballTemplate, thunderClouds, pauseBeforeBallSpawning, ballSpawnRanges,
         ballEndRanges)

  void InitializeInLevel(Ref<LevelData> data) override;
  void StartEvent() override;
  void ForceStopEvent() override;  // balls in flight fly on
  void BallDestroyed(Ref<Thunder::ThunderBallLightning> ball);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void AddBallToPool();
  void OnEnemyKilled();
  Routine Storm();
  void SpawnBall();

  EventState eventState = EventState::NONE;
  std::vector<OneThunderSettings> thunderSettings;
  KillThresholds killsToStartEvent;
  OneThunderSettings storm;                // the present one
  Vector3MinMaxValues spawnArea, endArea;  // in the world
  int currentBallCount = 0;
  std::deque<Ref<Thunder::ThunderBallLightning>> ballPool;
  RoutineHandle stormRoutine;
};

}  // namespace Logic::Global::WorldEvents
