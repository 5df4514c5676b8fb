#pragma once
#include <gtest/gtest.h>

#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/AnimationManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

using Logic::Character::CharacterBase;
using Logic::Character::CharacterPart;

// A unit that is nothing but its crew.
class CrewedUnit : public Logic::Weapon::WeaponGeneric, public ICharacterInWeapon {
  FIELDS(CrewedUnit, Logic::Weapon::WeaponGeneric)

 public:
  void PartDestroyed(bool) override {}
  std::vector<Ref<CharacterBase>> GetAllCharacters() const override { return GetAllBelow<CharacterBase>(); }
  void CharacterKilled(CharacterBase&) override { deaths++; }

  int deaths = 0;
};

// A level with one unit at 10, 5 and its stickman 1 to the right of it.
class CrewTest : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetTag("MainCamera");
    eye.Add<Camera>();
    SceneObject::Create("Registry").Add<InfoGameplayController>();
    if (!Logic::Global::AnimationManager::instance) Copy(Content::LoadTemplate("Managers/GameData"));
  }
  void TearDown() override { Scenes::MakeEmpty("Empty"); }

  void Enlist(const std::string& stickman, GameSide side = GameSide::AI) {
    SceneObject& object = SceneObject::Create("Unit");
    object.transform.SetPosition({10, 5, 0});
    WeaponController& controller = object.Add<WeaponController>();
    controller.weaponSide = side;
    unit = object.Add<CrewedUnit>();
    unit->InitializeWeapon(nullptr, controller);
    character = Copy(Content::LoadTemplate("Characters/" + stickman), object.transform)->Get<CharacterBase>();
    character->transform.SetLocalPosition({1, 0, 0});
    unit->object.SetActive(false);  // as units are until their first spawn
    character->InitCharacter(*unit);
    unit->object.SetActive(true);
  }

  static void Wait(float seconds) {
    for (int i = 0; i < RoundToInt(seconds * 60); i++) Loop::Frame(1 / 60.0f);
  }
  Transform& Limb(const std::string& path) { return *character->transform.Find(path); }

  Ref<CrewedUnit> unit;
  Ref<CharacterBase> character;
};
