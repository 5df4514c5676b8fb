/*
 * Times two small jobs in an empty scene: the sending of an event to 20 listeners, and the way of
 * an object out of its pool and back. Each bound, in the counter "most", is in milliseconds for
 * one round.
 */
#include <benchmark/benchmark.h>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/pools/IPoolable.h"
#include "game/core/pools/ObjectPools.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace {
// Serves as the listener in one benchmark and as a poolable component in the other.
class Tally : public Component, public IPoolable {
  FIELDS(Tally, Component)
  void Count(const Hashtable&) { count++; }
  int count = 0;
};

void EventWith20Listeners(benchmark::State& state) {
  Scenes::MakeEmpty("Benchmark");
  EventManager::Instance();
  for (int i = 0; i < 20; i++)
    EventManager::AddListener(GameEventType::ON_TASK_PROGRESS, &SceneObject::Create("tally").Add<Tally>(),
                              &Tally::Count);
  for (auto _ : state) EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"value", 1}});
  state.counters["most"] = 0.002;
}
BENCHMARK(EventWith20Listeners);

void ObjectOutOfItsPoolAndBack(benchmark::State& state) {
  Scenes::MakeEmpty("Benchmark");
  SceneObject& spark = SceneObject::Create("spark");
  spark.Add<SpriteRenderer>();
  spark.Add<Tally>();
  // Each round returns what it took, so no more than one is out at a time.
  for (auto _ : state) ObjectPools::Return(ObjectPools::WithInit(spark).WithPosition({1, 2, 0}).GetOrCreate());
  state.counters["most"] = 0.001;
}
BENCHMARK(ObjectOutOfItsPoolAndBack);
}  // namespace
