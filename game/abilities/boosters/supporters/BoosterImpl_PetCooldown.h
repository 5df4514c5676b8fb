/*
 * Declares the piece of a booster that scales one pet's reload time and reports through its
 * callbacks whether the factor was set or skipped.
 */
#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

class PetWeaponController;

namespace Logic::Boosters::Implementations::Model {

// A factor on the time that a pet takes to reload.
class BoosterImpl_PetCooldown : public IBoosterImplementation, public Interfaces::IBoosterActivationCallback {
 public:
  BoosterImpl_PetCooldown(int id, Ref<PetWeaponController> pet) : id(id), pet(pet) {}

  // Drawn anew at each activation; at 0.5 the reload takes half the time.
  RangedFloat CooldownScaler = 0.5f;
  EffectsType Effect = EffectsType::None;

  void Activate() override;
  void Dispose() override;

 private:
  // Key of the factor among the weapon's multipliers.
  int id;
  Ref<PetWeaponController> pet;
};

}  // namespace Logic::Boosters::Implementations::Model
