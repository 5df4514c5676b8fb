/*
 * Times one step of the game's physics against a plain Box2D world that holds the same 400 boxes.
 * PlaceInStack gives both worlds the same positions, in game units, and the plain world scales
 * them by solverScale itself. Sleeping is turned off in both, so that resting stacks still cost
 * work in every step. The benchmark sums up both times over all iterations and reports their
 * ratio.
 */
#include <benchmark/benchmark.h>

#include <chrono>

#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/World.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

namespace {
constexpr int stacks = 20, height = 20;

// The integer division picks the stack and the remainder the level in it: box 45 is in stack 2 at
// level 5, so at x = 2 * 4 - 38 = -30 and y = 6.5. Level 0 is at 1.5, because the ground's top is
// at 1 and half a box is 0.5.
Vector2 PlaceInStack(int i) { return {static_cast<float>(i / height) * 4 - 38, 1.5f + static_cast<float>(i % height)}; }

void StackObjects() {
  Scenes::MakeEmpty("Boxes");
  Time::step = 0.02f;
  World::The().solver.SetAllowSleeping(false);
  SceneObject::Create("ground").Add<BoxCollider>().SetSize({200, 2});
  for (int i = 0; i < stacks * height; i++) {
    SceneObject& box = SceneObject::Create("box");
    box.transform.SetPosition(PlaceInStack(i));
    box.Add<Body>();
    box.Add<BoxCollider>();
  }
}

void StackInPlainSolver(b2World& world) {
  world.SetAllowSleeping(false);
  b2PolygonShape shape;
  // SetAsBox takes half the width and height, so this matches the ground of 200 by 2 in
  // StackObjects.
  shape.SetAsBox(100 * solverScale, 1 * solverScale);
  b2BodyDef ground;
  world.CreateBody(&ground)->CreateFixture(&shape, 0);
  shape.SetAsBox(0.5f * solverScale, 0.5f * solverScale);
  for (int i = 0; i < stacks * height; i++) {
    b2BodyDef box;
    box.type = b2_dynamicBody;
    box.position = ToSolver(PlaceInStack(i));
    b2FixtureDef fixture;
    fixture.shape = &shape;
    // A box has an area of solverScale squared, so its mass is 1 whatever the scale.
    fixture.density = 1 / (solverScale * solverScale);
    fixture.friction = 0.4f;
    world.CreateBody(&box)->CreateFixture(&fixture);
  }
}

template <class Work>
double SecondsOf(const Work& work) {
  auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

// How many times as long a step takes as in the bare solver with the same boxes. Both take turns, so that a busy
// machine slows down both.
void StepOf400StackedBoxesToPlainSolver(benchmark::State& state) {
  b2World plain({0, Physics::gravity.y * solverScale});
  StackInPlainSolver(plain);
  StackObjects();
  double ours = 0, bare = 0;
  for (auto step : state) {
    bare += SecondsOf([&] { plain.Step(Time::step, Physics::velocityIterations, 3); });
    ours += SecondsOf([] { Loop::Frame(Time::step); });
  }
  // StackObjects turned sleeping off in the shared world, which outlives this benchmark.
  World::The().solver.SetAllowSleeping(true);
  state.counters["figure"] = ours / bare;
  state.counters["most"] = 1.3;
  state.counters["ms"] = ours * 1000 / static_cast<double>(state.iterations());
}
BENCHMARK(StepOf400StackedBoxesToPlainSolver)->Iterations(500);
}  // namespace
