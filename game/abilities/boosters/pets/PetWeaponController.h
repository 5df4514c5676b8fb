#pragma once
#include "runtime/object/SceneObject.h"

// Least form: knows its upgrade, and waits unseen until it is spawned.
class PetWeaponController : public Component {
  FIELDS(PetWeaponController, Component)

 public:
  int upgradeId = 0;

  void SetPetUpgrade(int upgrade) { upgradeId = upgrade; }
  void InitializePet() { object.SetActive(false); }
  void SpawnPet() { object.SetActive(true); }
};
