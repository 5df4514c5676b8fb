#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/math/BoundingBox.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Boosters::Implementations::Model {

// Scales the most health that the parts of weapons can have, and heals them.
class BoosterImpl_HealthUpCatapult : public IBoosterImplementation, public Interfaces::IBoosterActivationCallback {
 public:
  explicit BoosterImpl_HealthUpCatapult(std::vector<Ref<Weapon::WeaponGeneric>> weapons)
      : weapons(std::move(weapons)) {}

  RangedFloat HealthScaler = 2;
  RangedFloat HealPercentage = 1;  // of the old maximum
  bool UseSameScalerForAllCharacters = false;
  EffectsType Effect = EffectsType::None;
  std::function<Vector3(const BoundingBox&)> EffectPositionGetter;

  void Activate() override;
  void Dispose() override { weapons.clear(); }

 private:
  std::vector<Ref<Weapon::WeaponGeneric>> weapons;
};

}  // namespace Logic::Boosters::Implementations::Model
