/*
 * Declares the fixture shared by the character tests and the bare unit that employs the stickman.
 * The unit ignores what happens to its parts and counts the deaths reported to it.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/characters/CharacterPart.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

using Logic::Character::CharacterBase;
using Logic::Character::CharacterPart;

// A unit that is nothing but its crew.
class CrewedUnit : public Logic::Weapon::WeaponGeneric, public ICharacterInWeapon {
  FIELDS(CrewedUnit, Logic::Weapon::WeaponGeneric)

 public:
  // Counts rather than sets a flag, so a test can tell one report from two.
  void CharacterKilled(CharacterBase&) override { deaths++; }

  const std::vector<Ref<CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void PartDestroyed(bool) override {}
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}

  std::vector<Ref<CharacterBase>> weaponCharacters;
  int deaths = 0;
};

// A level with one unit at 10, 5 and its stickman 1 to the right of it.
class CrewTest : public testing::Test {
 protected:
  void SetUp() override;
  void TearDown() override;

  void Enlist(const std::string& stickman, GameSide side = GameSide::AI);
  static void Wait(float seconds);
  // The path starts below the character's root and must exist, for the result of Find is
  // dereferenced unchecked.
  Transform& Limb(const std::string& path) { return *character->transform.Find(path); }

  Ref<SceneObject> managers;
  // Each Enlist points these two at the newest unit and stickman; earlier ones stay in the scene.
  Ref<CrewedUnit> unit;
  Ref<CharacterBase> character;
};
