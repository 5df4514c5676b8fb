/*
 * Declares a healer for a list of weapons that is set at construction; callers fill in the public
 * fields, then call Activate.
 */
#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Boosters::Implementations::Model {

// Mends the parts of weapons, broken ones too.
class BoosterImpl_HealCatapult : public IBoosterImplementation {
 public:
  explicit BoosterImpl_HealCatapult(std::vector<Ref<Weapon::WeaponGeneric>> weapons) : weapons(std::move(weapons)) {}

  RangedFloat HealPercentage = 1;
  // True means one draw for all weapons, false a new draw for each.
  bool UseSameScalerForAllCharacters = false;
  EffectsType Effect = EffectsType::None;

  void Activate() override;
  // With the list empty, a later Activate mends nothing.
  void Dispose() override { weapons.clear(); }

 private:
  std::vector<Ref<Weapon::WeaponGeneric>> weapons;
};

}  // namespace Logic::Boosters::Implementations::Model
