#pragma once
#include "game/abilities/boosters/model/ABoosterBinder.h"

class PetWeaponController;
namespace Logic::Global {
class LevelPetControl;
}

namespace Logic::Boosters::Implementations::Model {

// Binds an effect to the player's pet, in a level that has room for one.
class ABoosterImpl_ForPlayerPets : public ABoosterBinder<PetWeaponController> {
 public:
  using ABoosterBinder::ABoosterBinder;
  ~ABoosterImpl_ForPlayerPets() override { ABoosterImpl_ForPlayerPets::Dispose(); }

  void Activate() override;
  void Dispose() override;

 private:
  void OnSpawned(Ref<PetWeaponController> pet);

  Ref<Global::LevelPetControl> pets;
};

using LambdaBoosterImpl_ForPlayerPets = LambdaBoosterImpl<ABoosterImpl_ForPlayerPets>;

}  // namespace Logic::Boosters::Implementations::Model
