#include <benchmark/benchmark.h>

#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/BoxCollider.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/World.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

// The same 20 stacks of 20 boxes, as scene objects and in the bare solver.
namespace {
constexpr int stacks = 20, height = 20;
constexpr int stepsToSettle = 50;

void StackedObjects(benchmark::State& state) {
  Scenes::MakeEmpty("Boxes");
  Time::step = 0.02f;
  World::The().solver.SetAllowSleeping(false);
  SceneObject::Create("ground").Add<BoxCollider>().SetSize({200, 2});
  for (int i = 0; i < stacks * height; i++) {
    SceneObject& box = SceneObject::Create("box");
    box.transform.SetPosition({static_cast<float>(i / height) * 4 - 38, 1.5f + static_cast<float>(i % height)});
    box.Add<Body>();
    box.Add<BoxCollider>();
  }
  for (int i = 0; i < stepsToSettle; i++) Loop::Frame(Time::step);
  for (auto step : state) Loop::Frame(Time::step);
}

void StackedInPlainSolver(benchmark::State& state) {
  b2World world({0, Physics::gravity.y * solverScale});
  world.SetAllowSleeping(false);
  b2PolygonShape shape;
  shape.SetAsBox(100 * solverScale, 1 * solverScale);
  b2BodyDef ground;
  world.CreateBody(&ground)->CreateFixture(&shape, 0);
  shape.SetAsBox(0.5f * solverScale, 0.5f * solverScale);
  for (int i = 0; i < stacks * height; i++) {
    b2BodyDef box;
    box.type = b2_dynamicBody;
    box.position = ToSolver({static_cast<float>(i / height) * 4 - 38, 1.5f + static_cast<float>(i % height)});
    b2FixtureDef fixture;
    fixture.shape = &shape;
    fixture.density = 1 / (solverScale * solverScale);
    fixture.friction = 0.4f;
    world.CreateBody(&box)->CreateFixture(&fixture);
  }
  for (int i = 0; i < stepsToSettle; i++) world.Step(0.02f, Physics::velocityIterations, 3);
  for (auto step : state) world.Step(0.02f, Physics::velocityIterations, 3);
}

BENCHMARK(StackedInPlainSolver)->Unit(benchmark::kMicrosecond);
BENCHMARK(StackedObjects)->Unit(benchmark::kMicrosecond);
}  // namespace

