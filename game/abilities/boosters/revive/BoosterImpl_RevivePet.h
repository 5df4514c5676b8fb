#pragma once
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"

class PetWeaponGeneric;

namespace Logic::Boosters::Implementations::Model {

// Brings back the pet. Its healing is shown on it, its return where it fell.
class BoosterImpl_RevivePet : public BoosterImpl_HealAlive {
 public:
  explicit BoosterImpl_RevivePet(Ref<PetWeaponGeneric> pet);
};

}  // namespace Logic::Boosters::Implementations::Model
