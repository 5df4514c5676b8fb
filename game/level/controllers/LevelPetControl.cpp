/*
 * Makes the selected pet with its upgrade and prepares the pool for its projectiles, then on a
 * later call sends it in and announces it through PetSpawned. InitializePlayerPets must run first;
 * without a pet, SpawnPlayerPets does nothing and no listener is called.
 */
#include "game/level/controllers/LevelPetControl.h"

#include "game/abilities/pets/PetWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Global {

void LevelPetControl::InitializePlayerPets() {
  Ref<PlayerPetsManager> pets = PlayerPetsManager::instance;
  LevelType kind = InitController::instance->levelType;
  // Bonus and test drive levels get no pet, even when one is selected.
  if (!pets || pets->selectedPet == NoItem || kind == LevelType::Bonus || kind == LevelType::WeaponTestDrive) return;
  Ref<SceneObject> prefab = pets->GetItemPrefab(pets->selectedPet);
  if (!prefab) return;
  spawnedPet = Copy(prefab, {-50, 30, 0}, {}, transform)->Get<PetWeaponController>();
  spawnedPet->SetPetUpgrade(pets->GetItemUpgrade(pets->selectedPet));
  spawnedPet->InitializePet();
  InfoGameplayController::instance->levelLogic->projectileControl->PrepareTowerWeaponsPool(pets->GetProjectileType());
}

// The flag makes no difference here: a first entry and a return take the same path.
void LevelPetControl::SpawnPlayerPets(bool) {
  if (!spawnedPet) return;
  spawnedPet->SpawnPet();
  PetSpawned(spawnedPet);
}

}  // namespace Logic::Global
