#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class PetWeaponController;

namespace Logic::Global {

// Makes the player's pet once a level, and sends it in at the start and after a continue.
class LevelPetControl : public Component {
  FIELDS(LevelPetControl, Component)

 public:
  Event<Ref<PetWeaponController>> PetSpawned;

  void InitializePlayerPets();
  void SpawnPlayerPets(bool isRespawn);
  Ref<PetWeaponController> SpawnedPet() const { return spawnedPet; }

 private:
  Ref<PetWeaponController> spawnedPet;
};

}  // namespace Logic::Global
