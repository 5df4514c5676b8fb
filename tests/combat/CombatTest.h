/*
 * Sets up a level without gravity in which tests load real projectiles and fire them at units made
 * of boxes. SetUp creates the managers and controllers first, since MakeUnit and Load hand the
 * shared projectile pool to what they build. Tests then either let the loop carry a projectile or
 * report a contact directly with Touch. Gravity is global, so TearDown has to put it back for the
 * tests that follow.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/time/Loop.h"

// A shooting range without gravity: the game's own projectiles against units of plain boxes.
class CombatTest : public testing::Test {
 protected:
  using BaseProjectile = Logic::Projectile::BaseProjectile;
  using ProjectileContactsDetector = Logic::Projectile::ProjectileContactsDetector;
  using SimpleWeaponGeneric = Logic::Weapon::SimpleWeaponGeneric;

  void SetUp() override {
    Scenes::MakeEmpty("LevelScene");
    managers = Copy(Content::LoadTemplate("Managers/GameData"));
    SceneObject& sleeping = SceneObject::Create("Sleeping");
    // Switched off before the two components are added, so they exist on an object that is not
    // active.
    sleeping.SetActive(false);
    sleeping.Add<InitController>();
    sleeping.Add<EventManager>();
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetTag("MainCamera");
    eye.Add<Camera>().size = 22.5f;
    SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    projectiles = SceneObject::Create("Projectiles").Add<Logic::Global::LevelProjectileControll>();
    launcher = SceneObject::Create("Launcher").transform;
    Physics::gravity = {};
    Loop::Frame(0);
  }
  void TearDown() override {
    Physics::gravity = {0, -9.81f};
    Destroy(managers);
    Destroy(Ref<SceneObject>(InitController::instance->object));
    Scenes::MakeEmpty("Empty");
    Loop::Frame(0);
  }

  static void Wait(float seconds) {
    // Steps of a sixtieth of a second, so 0.5 s are 30 frames.
    for (int frame = 0; frame < RoundToInt(seconds * 60); frame++) Loop::Frame(1 / 60.0f);
  }

  // A unit of one part at each place, the first one critical, and of a gunner if he is named.
  Ref<SimpleWeaponGeneric> MakeUnit(const std::vector<Vector2>& places, Vector2 size = {2, 2},
                                    const std::string& gunner = "", GameSide side = GameSide::AI) {
    SceneObject& object = SceneObject::Create("Unit");
    EnemyWeaponController& controller = object.Add<EnemyWeaponController>();
    controller.weaponSide = side;
    controller.weapon = object.Add<SimpleWeaponGeneric>();
    for (Vector2 place : places) {
      SceneObject& part = SceneObject::Create("Part", object.transform);
      part.SetTag("CatapultPart");
      part.SetLayer(Layers::Number("EnemyWeaponLayer"));
      part.transform.SetPosition(place);
      part.Add<BoxCollider>().SetSize(size);
      // Compared by value, so a later part at the very same place as the first would be critical
      // too.
      part.Add<SimpleWeaponPart>().isCriticalPart = place == places.front();
    }
    // The gunner has to be below the unit before InitializeWeapon runs, as he is part of what it
    // sets up.
    if (!gunner.empty()) Copy(Content::LoadTemplate("Characters/" + gunner), object.transform);
    controller.InitializeWeapon(nullptr, projectiles);
    // Spawned at the origin, which keeps the parts at the places given.
    controller.SpawnWeapon({});
    return controller.weapon->Get<SimpleWeaponGeneric>();
  }

  // Copies the prefab for the type, enters the copy into the pool once and parks it at the
  // launcher. To use the same projectile again, call Park and not Load.
  Ref<BaseProjectile> Load(ProjectileType type, Vector2 place, GameSide side = GameSide::Player1) {
    Ref<BaseProjectile> projectile =
        Copy(Logic::Global::ProjectileController::instance->GetPrefabByType(type))->Get<BaseProjectile>();
    projectile->InitProjectileInPool(projectiles);
    Park(projectile, place, side);
    return projectile;
  }
  void Park(Ref<BaseProjectile> projectile, Vector2 place, GameSide side = GameSide::Player1) {
    // The one launcher is shared, so it must be moved before the spawn, and parking a second
    // projectile moves it away from the first.
    launcher->SetPosition(place);
    projectile->SpawnProjectileAtCatapult(side, launcher, 1);
  }

  // As if it touched the thing just now.
  static void Touch(BaseProjectile& projectile, const Component& thing) {
    // Goes straight to the detector without a physics step, so the two need not overlap. The thing
    // must have a collider on its object, for the result is dereferenced.
    projectile.ContactsDetector->DetectObject(ContactSource::HitTrigger, *thing.Get<Collider>(), -1);
  }

  Ref<SceneObject> managers;
  Ref<Logic::Global::LevelProjectileControll> projectiles;
  Ref<Transform> launcher;
};
