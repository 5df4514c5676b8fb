#pragma once
#include <gtest/gtest.h>
#include "game/characters/CharacterBase.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/time/Loop.h"

// One enemy of the game, alone before the place where the player's weapon stands.
class EnemyTest : public testing::Test {
 protected:
  using BaseProjectile = Logic::Projectile::BaseProjectile;

  // The order matters: the managers come first because DataManager's instance is used right after
  // them, and EventManager must exist before a listener is added.
  void SetUp() override {
    Scenes::MakeEmpty("LevelScene");
    managers = Copy(Content::LoadTemplate("Managers/GameData"));
    managers->Add<EventManager>();
    GameMath::LoadMathData();
    Logic::Global::DataManager::instance->PlayerControlHand = 1;
    clothes = Copy(Content::LoadTemplate("Managers/Data/ClothesManager"));
    // The counter is static and outlives a test, so it has to start again from zero.
    kills = 0;
    EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, &OnKilled);
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetTag("MainCamera");
    eye.Add<Camera>().size = 22.5f;
    InfoGameplayController& info = SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    Ref<SceneObject> player = SceneObject::Create("Player");
    // Switched off before the weapon controller is added; the object is needed for its place and
    // its references, not to fight.
    player->SetActive(false);
    player->transform.SetPosition({info.HorizontalExtendLeft() + 6, info.VerticalExtendBottom() + 1.5f});
    info.playerWeaponController = player->Add<PlayerWeaponController>();
    info.towerPosition = player->transform;

    auto stickman = Copy(Content::LoadTemplate("Characters/CatapultOperator"), player->transform)
                        ->Get<Logic::Character::CharacterBase>();
    stickman->LoadAllPArts();
    stickman->transform.SetPosition({info.HorizontalExtendLeft() + 6, -5});
    info.playerCharacters = {stickman};

    SceneObject& ground = SceneObject::Create("Ground");
    ground.SetTag("Ground");
    ground.SetLayer(Layers::Number("Ground"));
    ground.transform.SetPosition({0, -21, 0});
    // Centred at -21 with a height of 10, the ground has its top at -16, which is where Spawn sets
    // ground weapons down.
    ground.Add<BoxCollider>().SetSize({280, 10});
    projectiles = SceneObject::Create("Projectiles").Add<Logic::Global::LevelProjectileControll>();
    // Stones are prepared for all tests; special projectiles are added by Enlist for the enemies
    // that need them.
    projectiles->PrepareEnemyProjectilesPool({ProjectileType::Stone});
  }
  void TearDown() override {
    EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, &OnKilled);
    Destroy(managers);
    Destroy(clothes);
    Scenes::MakeEmpty("Empty");
    // A frame without time lets the destruction and the change of scene take effect before the
    // next test begins.
    Loop::Frame(0);
  }

  // From now on the camera looks from behind, as in a level.
  static void PlayRightHanded() {
    Loop::Frame(0);  // the first frame reads the saved hand
    Logic::Global::DataManager::instance->PlayerControlHand = 0;
    Camera::Main()->transform.SetLocalAngles({0, 180, 0});
  }

  // Makes it as a level does; Spawn brings it in.
  void Enlist(const std::string& name, const std::string& plan = "") {
    // A plan names another template to build from, while name still picks the weapon data and the
    // special projectiles. So a trial layout can run with the record of a real enemy.
    controller = Copy(Content::LoadTemplate("Enemy/" + (plan.empty() ? name : plan)))->Get<EnemyWeaponController>();
    controller->InitializeWeapon(nullptr, projectiles);
    controller->SetWeaponName(name);
    // An enemy without a record goes on without its atlas sprites; for the others the sprites of
    // upgrades 0 to 2 are gathered.
    if (Ref<WeaponData> record = Content::Load<WeaponData>("Weapon Data/Enemy/" + name)) {
      LevelData::SpriteDictionary whole, destroyed;
      std::vector<std::string> names;
      for (int upgrade = 0; upgrade < 3; upgrade++) LevelData::GatherWeapon(whole, destroyed, names, *record, upgrade);
      InfoGameplayController::instance->SetAtlasDictionaries(whole, destroyed);
    }
    // The unit may still be inactive at this point, so inactive objects have to be searched as
    // well.
    unit = controller->GetBelow<Logic::Weapon::SimpleWeaponGeneric>(Inactive::Include);
    if (controller->CheckAbilityPresence(WeaponSpecialAbilities::SpecialProjectileOnly))
      projectiles->GenerateSpecialAIPool(WeaponDataLoader::instance->GetEnemysSpecialProjectiles(name), name, false);
  }
  void Spawn(bool isStupid = false) {
    controller->SetWeaponUpgrade(0);
    // The bool becomes a chance of 0 or 1.
    controller->SetWeaponStupidChance(isStupid);
    // Ground and flying enemies start 8 beyond the right edge of the view and move in; the rest
    // are set down at their place at once.
    float beyondView = InfoGameplayController::instance->HorizontalExtendRight() + 8;
    if (controller->CheckGroundWeapon()) {
      controller->SpawnWeapon({beyondView, -16});
      controller->StartGroundMoving(0);
    } else if (controller->CheckFlyingWeapon()) {
      controller->SpawnWeapon({beyondView, 10});
      controller->StartFlyingMovement({10, 10, 0}, 0);
    } else {
      controller->SpawnWeapon({15, 0});
    }
  }
  static void Wait(float seconds) {
    // Wait(2.5f) runs 150 frames; a part of a frame counts as a whole one.
    for (int frame = 0; frame < seconds * 60; frame++) Loop::Frame(1 / 60.0f);
  }
  // The next shot; none within ten seconds.
  static Ref<BaseProjectile> NextShot() {
    // This is the game's own list. It is emptied first so that an earlier shot is not taken for a
    // new one, and if several appear in the same frame the last is returned.
    std::vector<Ref<BaseProjectile>>& flying = InfoGameplayController::instance->enemysProjectiles;
    flying.clear();
    for (int frame = 0; frame < 600 && flying.empty(); frame++) Loop::Frame(1 / 60.0f);
    return flying.empty() ? nullptr : flying.back();
  }
  static void Break(WeaponPart& part) { part.PartHit(nullptr, 1e6f, true, false); }

  // Whether it came to hold within so many seconds.
  static bool Within(float seconds, const std::function<bool()>& holds) {
    // The condition is asked before each frame, so time stops as soon as it holds, and once more
    // at the end, so the last frame counts too.
    for (int frame = 0; frame < seconds * 60 && !holds(); frame++) Loop::Frame(1 / 60.0f);
    return holds();
  }
  static void OnKilled(const Hashtable& args) {
    // Without onlyKillsOf all kills are counted; with it, just those of that controller.
    if (!onlyKillsOf || onlyKillsOf == args.Get<Ref<EnemyWeaponController>>("enemyWeaponController")) kills++;
  }

  static inline int kills;
  static inline Ref<EnemyWeaponController> onlyKillsOf;
  Ref<SceneObject> managers, clothes;
  Ref<Logic::Global::LevelProjectileControll> projectiles;
  Ref<EnemyWeaponController> controller;
  Ref<Logic::Weapon::SimpleWeaponGeneric> unit;
};
