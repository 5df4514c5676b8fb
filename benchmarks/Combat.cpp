/*
 * Compares the processor time of a volley with the game's components to that of the same bodies
 * without them. Each round builds a plain scene and a full one, shoots once in each and adds up
 * the seconds, and the quotient of the two sums is the figure. Time::step has to be set before the
 * first volley, since a volley is played in frames of that length.
 */
#include <ctime>

#include "benchmarks/NewGame.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/World.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/time/Loop.h"

namespace {
using Logic::Projectile::BaseProjectile;

// Volleys of 60 shots over 20 stacks of 20 parts; the lowest shots hit. Without the game, only their bodies are there.
class Barrage {
 public:
  // The stacks stand at x from -38 to 38, four units apart.
  explicit Barrage(bool withGame) : withGame(withGame) {
    Scenes::MakeEmpty("Barrage");
    Loop::Frame(0);
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetTag("MainCamera");
    eye.Add<Camera>().size = 60;
    SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    SceneObject::Create("Ground").Add<BoxCollider>().SetSize({200, 2});
    for (int stack = 0; stack < 20; stack++) MakeStack(static_cast<float>(stack) * 4 - 38);
    for (int i = 0; i < 60; i++) MakeShot();
  }

  // Of this thread, so that a busy machine counts little.
  double SecondsOfAVolley() {
    // The shots start in six rows of ten, the first at (-60, 28) and the last at (-15, 53), all
    // left of most stacks and above them.
    for (size_t i = 0; i < shots.size(); i++) {
      Body& shot = *shots[i];
      Vector2 place{static_cast<float>(i % 10) * 5 - 60, static_cast<float>(i / 10) * 5 + 28}, impulse{400, 0};
      shot.transform.SetPosition(place);
      shot.Stop();
      Ref<BaseProjectile> projectile = shot.Get<BaseProjectile>();
      // A plain body takes the same impulse itself. With a mass of 10, 400 gives it a speed of 40.
      projectile ? projectile->Shoot(impulse, false) : shot.ApplyImpulse(impulse);
    }
    // The clock starts once all shots are on their way, so placing them costs neither side. The 40
    // frames are 0.8 seconds of play.
    double start = ThreadSeconds();
    for (int step = 0; step < 40; step++) Loop::Frame(Time::step);
    return ThreadSeconds() - start;
  }

 private:
  static double ThreadSeconds() {
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
  }

  void MakeStack(float x) {
    SceneObject& unit = SceneObject::Create("Unit");
    for (int level = 0; level < 20; level++) {
      SceneObject& part = SceneObject::Create("Part", unit.transform);
      part.SetTag("CatapultPart");
      part.transform.SetPosition({x, 1.5f + static_cast<float>(level)});
      part.Add<Body>();
      part.Add<BoxCollider>();
      // So much health keeps the parts whole under the hits, so that both sides go on with the
      // same 400 bodies.
      if (withGame) part.Add<SimpleWeaponPart>().componentHealth = 1e9f;
    }
    if (!withGame) return;
    EnemyWeaponController& controller = unit.Add<EnemyWeaponController>();
    controller.weapon = unit.Add<Logic::Weapon::SimpleWeaponGeneric>();
    controller.InitializeWeapon(nullptr, nullptr);
    controller.SpawnWeapon({});
  }

  void MakeShot() {
    SceneObject& shot = SceneObject::Create("Shot");
    shot.SetLayer(Layers::Number("PlayerProjectileLayer"));
    Body& body = shot.Add<Body>();
    body.SetMass(10);
    body.SetGravityScale(3.5f);
    shot.Add<CircleCollider>().SetRadius(0.75f);
    CircleCollider& trigger = shot.Add<CircleCollider>();
    trigger.SetRadius(1);
    trigger.SetTrigger(true);
    // Kept before the plain shot returns, for a volley needs the bodies of both kinds.
    shots.push_back(body);
    if (!withGame) return;
    shot.Add<Logic::Projectile::ProjectileDamagesData>();
    shot.Add<Logic::Projectile::ProjectileContactsDetector>();
    BaseProjectile& projectile = shot.Add<BaseProjectile>();
    projectile.InitProjectileInPool(nullptr);
    projectile.SpawnProjectileAtCatapult(GameSide::Player1, SceneObject::Create("Launcher").transform, 1);
  }

  bool withGame;
  std::vector<Ref<Body>> shots;
};

double BarrageToPlainBodies() {
  Time::step = 0.02f;
  // Stacks at rest would otherwise fall asleep and cost nothing.
  World::The().solver.SetAllowSleeping(false);
  double ours = 0, plain = 0;
  // The two sides take turns, so that a slow spell of the machine falls on both.
  for (int round = 0; round < 5; round++) {
    plain += Barrage(false).SecondsOfAVolley();
    ours += Barrage(true).SecondsOfAVolley();
  }
  return ours / plain;
}

void StepOf60ShotsOver400PartsToPlainBodies(benchmark::State& state) {
  NewGame::Report(state, NewGame::Measure<double>(&BarrageToPlainBodies), 1.5);
}
BENCHMARK(StepOf60ShotsOver400PartsToPlainBodies)->Iterations(1);
}  // namespace
