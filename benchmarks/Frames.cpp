/*
 * Times the engine's own work without the game: a frame over many components that mostly do
 * nothing, and the copy of a tree of objects. Both bounds are 0.1 milliseconds for a round.
 */
#include <benchmark/benchmark.h>

#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/time/Loop.h"

namespace {
class Still : public Component {
 public:
  float health = 100;
  std::string sound = "WoodHit";
  Ref<Still> neighbour;
  std::vector<Ref<Transform>> pieces;
  FIELDS(Still, Component, health, sound, neighbour, pieces)
  void OnEnabled() override { health = 100; }
};

class Turning : public Component {
 public:
  float angle = 0, speed = 1;
  FIELDS(Turning, Component, angle, speed)
  void OnFrame() override { angle += speed; }
};

class Flat : public Component {
 public:
  Vector2 size{1, 1};
  int order = 0;
  Color color;
  FIELDS(Flat, Component, size, order, color)
};

SceneObject& MakePart(const std::string& name, Ref<Transform> parent) {
  SceneObject& part = SceneObject::Create(name, parent);
  Still& still = part.Add<Still>();
  // The references point back into the part itself, so that a copy has more than plain values to
  // deal with.
  still.neighbour = still;
  still.pieces = {part.transform, part.transform};
  part.Add<Flat>();
  part.Add<Body>();
  part.Add<BoxCollider>();
  return part;
}

void FrameOf5000ComponentsWith500Moving(benchmark::State& state) {
  Scenes::MakeEmpty("Benchmark");
  for (int i = 0; i < 1000; i++) {
    SceneObject& object = SceneObject::Create("object");
    // Every object gets five components: four still ones and a turning one, or five still ones.
    // That makes 5,000, of which 500 turn.
    for (int j = 0; j < (i % 2 == 0 ? 4 : 5); j++) object.Add<Still>();
    if (i % 2 == 0) object.Add<Turning>();
  }
  for (auto _ : state) Loop::Frame(1 / 60.0f);
  state.counters["most"] = 0.1;
}
BENCHMARK(FrameOf5000ComponentsWith500Moving);

void CopyOfAUnitOf60Objects(benchmark::State& state) {
  Scenes::MakeEmpty("Benchmark");
  SceneObject& unit = MakePart("Unit", nullptr);
  // Parts 1, 4, 7 and so on hang on the unit, and the two after each hang on that one. This gives
  // 20 children and 39 grandchildren.
  for (int i = 1; i < 60; i++)
    MakePart("Part", i % 3 == 1 ? Ref(unit.transform) : unit.transform.Child(unit.transform.ChildCount() - 1));
  for (auto _ : state) {
    Ref<SceneObject> copy = Copy(Ref(unit));
    // The copy is removed off the clock, and at once, so that copies do not pile up over the
    // rounds.
    state.PauseTiming();
    Destroy(copy);
    Lifecycle::RemoveDestroyed();
    state.ResumeTiming();
  }
  state.counters["most"] = 0.1;
}
BENCHMARK(CopyOfAUnitOf60Objects);
}  // namespace
