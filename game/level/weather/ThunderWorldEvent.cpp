/*
 * Counts kills and, when a drawn threshold is reached, runs a storm as a coroutine: clouds gather,
 * balls are let go one after another, and the clouds fade once the last ball is gone. A kill can
 * start a storm only in the state TUNED or ENDED, and StartEvent() passes only in READY.
 * SpawnBall() takes balls from the front of ballPool and BallDestroyed() puts them at the back,
 * while currentBallCount holds how many are out, which is what the coroutine waits on.
 */
#include "game/level/weather/ThunderWorldEvent.h"

#include "game/core/events/EventManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/level/LevelView.h"
#include "game/level/weather/ThunderBallLightning.h"
#include "game/level/weather/ThunderClouds.h"

namespace Logic::Global::WorldEvents {
namespace {

using Area = ThunderWorldEvent::Vector3MinMaxValues;

Area InWorld(const Area& shares) { return {LevelView::ToWorld(shares.minValue), LevelView::ToWorld(shares.maxValue)}; }

Vector3 PlaceIn(const Area& area) {
  Random& random = Random::Shared();
  return {random.Range(area.minValue.x, area.maxValue.x), random.Range(area.minValue.y, area.maxValue.y)};
}

// With room for none, the storm would never end.
int MostBallsAtOnce(const OneThunderSettings& storm) {
  // A limit of 0 is raised to 1, while a storm without a limit may have all its balls out
  // together.
  return storm.limitBallSpawn ? std::max(1, storm.onscreenLimit) : storm.ballLightningCount;
}

}  // namespace

void ThunderWorldEvent::OnEnabled() { EventManager::enemyKilled.Add(this, &Self::OnEnemyKilled); }
void ThunderWorldEvent::OnDisabled() { EventManager::enemyKilled.Remove(this, &Self::OnEnemyKilled); }

void ThunderWorldEvent::InitializeInLevel(Ref<LevelData> data) {
  if (eventState != EventState::NONE || !data || !data->levelThunderSettings.enableThunder ||
      data->levelThunderSettings.thunders.empty())
    return object.SetActive(false);
  thunderSettings = data->levelThunderSettings.thunders;
  for (const OneThunderSettings& each : thunderSettings) {
    while (std::ssize(ballPool) < MostBallsAtOnce(each)) AddBallToPool();
    // One threshold is drawn for each storm in the same order, so the index from TakeReached()
    // also finds the storm's settings.
    killsToStartEvent.Draw(each.enemyKillsRangeStart, each.enemyKillsRangeEnd);
  }
  currentLevelData = data;
  spawnArea = InWorld(ballSpawnRanges);
  endArea = InWorld(ballEndRanges);
  eventState = EventState::TUNED;
  thunderClouds->object.SetActive(true);
  thunderClouds->DeactivateClouds();
}

void ThunderWorldEvent::AddBallToPool() {
  auto ball = Copy(ballTemplate, transform)->Get<Thunder::ThunderBallLightning>();
  ball->Initialize(this);
  ball->transform.SetLocalPosition({});
  ball->object.SetActive(false);
  ballPool.push_back(ball);
}

void ThunderWorldEvent::OnEnemyKilled() {
  // Kills during a storm count as well, and a threshold reached then has its turn at the first
  // kill after the end.
  killsToStartEvent.CountKill();
  if (eventState != EventState::TUNED && eventState != EventState::ENDED) return;
  std::optional<size_t> due = killsToStartEvent.TakeReached();
  if (!due) return;
  eventState = EventState::READY;
  storm = thunderSettings[*due];
  StartEvent();
}

void ThunderWorldEvent::StartEvent() {
  if (eventState != EventState::READY) return;
  // This clears eventActive, so the flag is set only after it.
  ForceStopEvent();
  eventState = EventState::LAUNCH;
  stormRoutine = StartRoutine(Storm());
  eventActive = true;
}

void ThunderWorldEvent::ForceStopEvent() {
  stormRoutine.Stop();
  eventActive = false;
}

Routine ThunderWorldEvent::Storm() {
  eventState = EventState::CLOUDS;
  thunderClouds->ActivateClouds();
  co_await Seconds(pauseBeforeBallSpawning);
  eventState = EventState::BALL_LIGHTNING;
  currentBallCount = 0;
  for (int spawnedBallCount = 0; spawnedBallCount < storm.ballLightningCount; spawnedBallCount++) {
    co_await Seconds(Random::Shared().Range(storm.ballSpawnTimeMin, storm.ballSpawnTimeMax));
    // The random pause runs first, and then the ball waits for room. With a limit of 2, the third
    // goes out only once one of the others is back.
    co_await Until([this] { return currentBallCount < MostBallsAtOnce(storm); });
    SpawnBall();
  }
  // The last balls may still be in flight when the loop ends.
  co_await Until([this] { return currentBallCount < 1; });
  eventState = EventState::FADING;
  thunderClouds->DeactivateClouds();
  co_await Seconds(1.5f);
  eventState = EventState::ENDED;
  eventActive = false;
}

void ThunderWorldEvent::SpawnBall() {
  Vector3 from = PlaceIn(spawnArea), to = PlaceIn(endArea);
  if (ballPool.empty()) AddBallToPool();
  Ref<Thunder::ThunderBallLightning> ball = ballPool.front();
  ballPool.pop_front();
  ball->SpawnLightning(from, to,
                       Random::Shared().Range(storm.ballMovementDurationStart, storm.ballMovementDurationEnd));
  currentBallCount++;
}

// The ball has cleared its ballIsActive before this call, so its next SpawnLightning() is not
// turned away.
void ThunderWorldEvent::BallDestroyed(Ref<Thunder::ThunderBallLightning> ball) {
  currentBallCount--;
  ballPool.push_back(ball);
}

}  // namespace Logic::Global::WorldEvents
