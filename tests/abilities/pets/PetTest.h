/*
 * Puts a pets manager into the player's scene for pet tests and takes it out again afterwards.
 * SendIn selects a pet, copies its holder and takes it through upgrade, initialization and
 * spawning in that order, then hands back the weapon that the holder now owns.
 */
#pragma once
#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "tests/player/PlayerTest.h"

// The player on his tower, and any pet that a test sends in.
class PetTest : public PlayerTest {
 protected:
  using Owned = Logic::Global::PlayerPetsManager;

  void SetUp() override {
    PlayerTest::SetUp();
    // An instance that is already there is kept, so SetUp adds no second manager.
    if (!Owned::instance) Copy(Content::LoadTemplate("Managers/Data/PlayerPetsManager"), managers->transform);
    Wait(0.1f);
  }
  void TearDown() override {
    Destroy(Ref<SceneObject>(Owned::instance->object));
    PlayerTest::TearDown();
  }
  static Ref<PetWeaponGeneric> SendIn(int index, int upgrade) {
    Owned::instance->selectedPet = index;
    auto holder = Copy(Owned::instance->GetItemPrefab(index))->Get<PetWeaponController>();
    holder->SetPetUpgrade(upgrade);
    holder->InitializePet();
    holder->SpawnPet();
    return holder->weaponGeneric;
  }
};
