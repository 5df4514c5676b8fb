/*
 * Starts a real level around the player's weapon and plays it through a simulated finger, frame by
 * frame. The constructor opens storage in a temporary folder, and SetUp then builds the managers,
 * puts in a level whose first wave waits, loads the scene and keeps its weapon controller. Pull,
 * LetGo and Wait drive the game, while Arm, Stone and Dots read it through that controller. A
 * derived fixture may point the controller at another weapon, and the helpers follow.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/level/LevelData.h"
#include "game/level/LevelLogic.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/level/StandIns.h"
#include "tests/storage/TemporaryFolder.h"

// The player on his tower in the real scene of a level. No enemy ever comes. A test of another weapon saves its choice
// before SetUp.
class PlayerTest : public testing::Test {
 protected:
  // The folder is a member and so exists before this body runs. Derived constructors come later
  // and can already save.
  PlayerTest() { Saved::Open(folder.path); }
  void SetUp() override {
    managers = Copy(Content::LoadTemplate("Managers/GameData"));
    managers->Add<EventManager>();
    SceneObject& sleeping = SceneObject::Create("Sleeping", managers->transform);
    // Has to come before the components are added, so that they are added to an object that is
    // already inactive.
    sleeping.SetActive(false);
    sleeping.Add<InitController>();
    sleeping.Add<LoadingScreen>();
    sleeping.Add<Logic::Additional::ShopUnlockMessageManager>();  // awake, it asks for every inventory
    Loop::Frame(0);

    auto* day = new LevelData;
    day->waves.resize(1);
    // A single wave with a pause longer than any test lasts. The level must be in place before the
    // scene is loaded, which looks for it under this path.
    day->pauseAtStart = 1e6f;
    Content::Adopt(*day, "LevelData/Block 1-30/Level/Day 1");
    Scenes::LoadNow("LevelScene");
    display = SceneObject::Create("Display").Add<StandInDisplay>();
    // Put in before the wait, so that an end of the level is noted in the display from the first
    // frames on.
    FindAny<Logic::Global::LevelLogic>()->mainLevel = display;
    Wait(2);
    player = InfoGameplayController::instance->playerWeaponController;
  }
  void TearDown() override {
    // A finger left down by a test would otherwise reach into the next one.
    Input::Cancel(0);
    Destroy(managers);
    Destroy(Ref<SceneObject>(InitController::instance->object));  // which stands for itself since it was created
    Scenes::MakeEmpty("Test");
    Loop::Frame(0);
  }
  static void TearDownTestSuite() { Content::SetFolder(Content::Folder()); }  // forgets the day without enemies

  static void Wait(float seconds) {
    // Rounds to whole frames: 0.05 seconds are 3 frames and 0.5 are 30.
    for (int frame = 0; frame < RoundToInt(seconds * 60); frame++) Loop::Frame(1 / 60.0f);
  }
  static Vector2 OnScreen(Vector2 place) { return Camera::Main()->WorldToScreen(place); }
  // Pulls to the lower left, by so many units, and holds.
  static void Pull(float units, float angle = 30) {
    // The finger goes down at (-10, 0) and moves against the angle: 12 units at 30 degrees end
    // near (-20.4, -6). It stays down, so a LetGo or a cancel has to follow. The waits let the
    // press and the move be seen in separate frames.
    Input::Press(0, OnScreen({-10, 0}));
    Wait(0.05f);
    Input::Move(0, OnScreen(Vector2{-10, 0} - Direction(angle) * units));
    Wait(0.05f);
  }
  static void LetGo() {
    Input::Release(0);
    // The release takes effect within this frame, so callers can check the result right away.
    Loop::Frame(1 / 60.0f);
  }
  Transform& Arm() const { return *player->transform.Find("Launcher/Arm"); }
  Ref<Logic::Projectile::BaseProjectile> Stone() const { return Arm().GetBelow<Logic::Projectile::BaseProjectile>(); }
  std::vector<Vector2> Dots() const {
    std::vector<Vector2> places;
    Ref<Transform> holder = player->transform.Find("Launcher/Dots");
    if (!holder) holder = player->transform.Find("Launcher/Hull/Dots");  // a tank's
    // Dots that are not in use remain as inactive children.
    for (const Ref<Transform>& dot : holder->Children())
      if (dot->object.IsActive()) places.push_back(dot->Position());
    return places;
  }

  // Dots below the launcher's deck are left out: the shot may strike that.
  void ExpectFlightThroughTheDots(float pull, float angle) {
    Pull(pull, angle);
    Wait(0.5f);
    std::vector<Vector2> dots = Dots();
    // Leaves just this helper when it fails; the calling test goes on.
    ASSERT_EQ(dots.size(), 8u) << pull;
    std::erase_if(dots, [this](Vector2 dot) { return dot.y < player->weapon->transform.Position().y + 1.5f; });
    Ref<Transform> seat = player->transform.Find("Launcher/Arm/Seat");
    // A catapult's shot lies in its seat, other launchers' is the current projectile. It is
    // fetched before LetGo, as the seat may be empty afterwards.
    Ref<SceneObject> shot = seat ? Ref(seat->Child(0)->object) : InfoGameplayController::instance->projectile;
    std::vector<float> misses(dots.size(), INFINITY);
    Vector2 before = shot->transform.Position();
    LetGo();
    EXPECT_TRUE(Dots().empty());
    for (int frame = 0; frame < 60; frame++) {
      Vector2 now = shot->transform.Position(), way = now - before;
      for (size_t i = 0; i < dots.size(); i++) {
        // A fast shot can jump past a dot between two frames, so the distance is taken to its way,
        // not its place. For a way of (4, 0) and a dot at (1, 0.1) from its start, the share is
        // 0.25 and the miss 0.1. A shot that has not moved counts from where it is.
        float share = way.SquaredLength() > 0 ? Dot(dots[i] - before, way) / way.SquaredLength() : 0;
        misses[i] = std::min(misses[i], Distance(dots[i], Lerp(before, now, share)));
      }
      before = now;
      Loop::Frame(1 / 60.0f);
    }
    for (size_t i = 0; i < dots.size(); i++)
      EXPECT_LT(misses[i], 0.3f) << "dot " << i << ", pull " << pull << " at " << angle;
    // Leaves time for the next shot to be loaded, as callers fire several in a row.
    Wait(2);
  }

  TemporaryFolder folder;
  Ref<SceneObject> managers;
  Ref<StandInDisplay> display;
  Ref<PlayerWeaponController> player;
};
