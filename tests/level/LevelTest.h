/*
 * Runs the game's level logic in a scene built in code, against units, a player and a display that
 * do almost nothing. SetUp points the content at the tests' own folder, opens a temporary save,
 * and makes the managers before the level that relies on them. The level object stays switched off
 * until Begin adopts a day's data and activates it. From then on time passes only in the frames
 * that a test asks for, and results are read from the display, the statistics and the live list of
 * enemies. TearDown clears the objects away before it gives the game's content folder back.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/rewards/TankModeWinStarsData.h"
#include "game/data/records/rewards/WinStarsData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/SortingLayers.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/level/StandIns.h"
#include "tests/storage/TemporaryFolder.h"

// A level against units that neither move nor shoot.
class LevelTest : public testing::Test {
 protected:
  using DataManager = Logic::Global::DataManager;
  using LevelProjectileControll = Logic::Global::LevelProjectileControll;
  using StatisticController = Logic::Global::StatisticController;

  void SetUp() override {
    // Has to come before SetFolder, so that the names are read while the game's own content is
    // still the current folder.
    Layers::Names(), SortingLayers::Names();  // are those of the game
    Content::SetFolder(gameContent.parent_path() / "tests/level/content");
    Content::Adopt(*new WinStarsData, "WinStarsData/WinStarsData");
    Content::Adopt(*new TankModeWinStarsData, "Model/WinStarsData/TankModeWinStarsData");
    Saved::Open(folder.path);
    Scenes::MakeEmpty("LevelScene");
    MakeManagers();
    MakeLevel();
  }
  void TearDown() override {
    Destroy(managers);
    Destroy(Ref<SceneObject>(InitController::instance->object));  // which stands for itself since it was created
    Scenes::MakeEmpty("Test");
    // This frame of no length runs before the folder changes back, so whatever the destroyed
    // objects still do in it meets the content they were made with.
    Loop::Frame(0);
    Content::SetFolder(gameContent);
  }

  // An entry of count enemies in total, of which atOnce may be there at the same time.
  static LevelWaveCatapult Targets(int count, int atOnce = 1, int level = 1) {
    LevelWaveCatapult entry;
    entry.weaponName = Content::Load<WeaponData>("Weapon Data/Enemy/Target");
    entry.weaponCount = count;
    entry.weaponCountPerMoment = atOnce;
    entry.weaponLevel = level;
    return entry;
  }
  // Swaps only the template; the level stays 1. A name without content is allowed, and Waves uses
  // one on purpose.
  static LevelWaveCatapult Units(const std::string& name, int count, int atOnce = 1) {
    LevelWaveCatapult entry = Targets(count, atOnce);
    entry.weaponName = Content::Load<WeaponData>("Weapon Data/Enemy/" + name);
    return entry;
  }
  // onScreen limits the wave as a whole, while atOnce limits a single entry: two targets at once
  // and one driver need an onScreen of 3 to stand there together.
  static LevelWave WaveOf(std::vector<LevelWaveCatapult> entries, int onScreen = 1) {
    LevelWave wave;
    wave.enemyInWave = std::move(entries);
    wave.catapultOnScreenPerMoment = onScreen;
    return wave;
  }
  // Begins a level of these waves.
  void Begin(std::vector<LevelWave> waves) {
    // The data must be adopted before the object is activated, because the level starts with that
    // activation and looks for its day then.
    auto* day = new LevelData;
    day->waves = std::move(waves);
    day->enemyProjectiles = {ProjectileType::Steel};
    day->overrideAccuracy = true;  // the stars of a won level ask no list of weapons
    Content::Adopt(*day, "LevelData/Block 1-30/Level/Day 1");
    level->object.SetActive(true);
  }

  static void Wait(float seconds) {
    // A part of a frame counts as a whole one: Wait(0.1f) runs 6 frames, Wait(1.9f) runs 114, and
    // Wait(0.01f) would still run 1.
    for (int frame = 0; frame < seconds * 60; frame++) Loop::Frame(1 / 60.0f);
  }
  // This is the live list and no copy, so an index or a size has to be taken anew after a kill or
  // a frame.
  static const std::vector<Ref<EnemyWeaponController>>& Enemies() { return InfoGameplayController::instance->enemys; }
  // The enemy is passed by value, since the argument is usually an element of Enemies(), a list
  // that can change while he dies.
  static void Kill(Ref<EnemyWeaponController> enemy) { enemy->weapon->WeaponDestroyed(); }
  // Kills whoever comes until the level is over, and counts them. Gives up after a minute.
  int FightToTheEnd() {
    int kills = 0;
    // An end noted before the call stops the loop at once with 0 kills. There is at most one kill
    // per frame, so the level can respond to each death before the next enemy is picked.
    for (int frame = 0; frame < 3600 && display->ends.empty(); frame++) {
      Loop::Frame(1 / 60.0f);
      if (Enemies().empty()) continue;
      Kill(Enemies().front());
      kills++;
    }
    return kills;
  }
  static int Money() { return DataManager::instance->GetPlayerMoney(); }
  static StatisticController& Statistics() { return StatisticController::Instance(); }

  Ref<OpenLevel> level;
  Ref<StandInDisplay> display;
  Ref<LevelProjectileControll> projectiles;

 private:
  // Those that only have to be there sleep.
  void MakeManagers() {
    managers = SceneObject::Create("Managers");
    SceneObject& sleeping = SceneObject::Create("Sleeping", managers->transform);
    // Switched off before its components are added, so that adding them does not start them.
    sleeping.SetActive(false);
    managers->Add<EventManager>();
    managers->Add<WeaponDataLoader>().playerWeapons = {Content::Load<WeaponData>("Weapon Data/Player/Launcher")};
    managers->Add<Logic::Global::ProjectileController>();
    managers->Add<DataManager>();
    sleeping.Add<InitController>();
    sleeping.Add<LoadingScreen>();
    // Lets the managers start before MakeLevel creates the objects that look for them.
    Loop::Frame(0);
  }
  void MakeLevel() {
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetTag("MainCamera");
    // Half the height of the view: 2 * 22.5 = 45, which Scene.cpp also expects of the real level
    // scene.
    camera.Add<Camera>().size = 22.5f;
    SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    display = SceneObject::Create("Display").Add<StandInDisplay>();
    projectiles = SceneObject::Create("Projectiles").Add<LevelProjectileControll>();

    SceneObject& object = SceneObject::Create("Level");
    // Keeps the level from starting while its links below are still empty.
    object.SetActive(false);
    level = object.Add<OpenLevel>();
    level->projectileControl = projectiles;
    level->shieldControll = object.Add<Logic::Global::LevelShieldControll>();
    level->levelPetControl = object.Add<Logic::Global::LevelPetControl>();
    level->mainLevel = display;
    projectiles->levelLogic = level;
  }

  // Taken at construction, before SetUp changes the folder. TearDown needs it to restore the
  // game's content.
  const std::filesystem::path gameContent = Content::Folder();
  TemporaryFolder folder;
  Ref<SceneObject> managers;
};
