/*
 * Builds the small level the character tests run in and drives its time by hand. SetUp lays out an
 * empty scene with camera, registry and managers, Enlist then adds a unit with its stickman, and
 * Wait runs the loop frame by frame. TearDown destroys the managers and leaves an empty scene
 * behind.
 */
#include "tests/characters/Crew.h"

#include "game/combat/controller/WeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

void CrewTest::SetUp() {
  Scenes::MakeEmpty("Test");
  SceneObject& eye = SceneObject::Create("Camera");
  eye.SetTag("MainCamera");
  eye.Add<Camera>();
  SceneObject::Create("Registry").Add<InfoGameplayController>();
  managers = Copy(Content::LoadTemplate("Managers/GameData"));
}

void CrewTest::TearDown() {
  Destroy(managers);
  Scenes::MakeEmpty("Empty");
  Loop::Frame(0);
}

void CrewTest::Enlist(const std::string& stickman, GameSide side) {
  SceneObject& object = SceneObject::Create("Unit");
  object.transform.SetPosition({10, 5, 0});
  WeaponController& controller = object.Add<WeaponController>();
  controller.weaponSide = side;
  unit = object.Add<CrewedUnit>();
  unit->InitializeWeapon(nullptr, controller);
  character = Copy(Content::LoadTemplate("Characters/" + stickman), object.transform)->Get<CharacterBase>();
  character->transform.SetLocalPosition({1, 0, 0});
  // InitCharacter has to run while the unit is inactive, so the switch back on below comes last.
  unit->object.SetActive(false);  // as units are until their first spawn
  character->InitCharacter(*unit);
  unit->object.SetActive(true);
}

void CrewTest::Wait(float seconds) {
  // Rounding keeps the frame count exact where the float product falls just short of a whole
  // number; 0.1 s gives 6 frames.
  for (int i = 0; i < RoundToInt(seconds * 60); i++) Loop::Frame(1 / 60.0f);
}
