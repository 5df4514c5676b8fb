#pragma once
#include "runtime/object/Component.h"

class PetWeaponGeneric;

// One collider of a pet. Its object has the tag "PlayerPetPart".
// Least form: it knows its pet.
class PetPart : public Component {
  FIELDS(PetPart, Component)

 public:
  Ref<PetWeaponGeneric> weaponGeneric;
};
