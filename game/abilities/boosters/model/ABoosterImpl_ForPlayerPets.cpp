/*
 * Listens to the level's pet control for new pets and offers the one that is already there. In a
 * level without that control nothing is bound.
 */
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerPets.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelPetControl.h"

namespace Logic::Boosters::Implementations::Model {

void ABoosterImpl_ForPlayerPets::Activate() {
  // Has to come before pets is assigned, because it unsubscribes from the control held until now.
  ABoosterImpl_ForPlayerPets::Dispose();
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  pets = info && info->levelLogic ? info->levelLogic->levelPetControl : nullptr;
  if (!pets) return;
  pets->PetSpawned.Add(this, &ABoosterImpl_ForPlayerPets::OnSpawned);
  // There may be no pet yet; Offer ignores null, and the event brings the pet later.
  OnSpawned(pets->SpawnedPet());
}

void ABoosterImpl_ForPlayerPets::Dispose() {
  if (pets) pets->PetSpawned.Remove(this, &ABoosterImpl_ForPlayerPets::OnSpawned);
}

void ABoosterImpl_ForPlayerPets::OnSpawned(Ref<PetWeaponController> pet) { Offer(pet); }

}  // namespace Logic::Boosters::Implementations::Model
