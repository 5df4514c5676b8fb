#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Towers {
class Tower;
}

namespace Logic::Boosters::Implementations::Model {

// Scales the most health that the blocks of towers can have, and heals those that stand.
class BoosterImpl_HealthUpTower : public IBoosterImplementation {
 public:
  explicit BoosterImpl_HealthUpTower(std::vector<Ref<Towers::Tower>> towers) : towers(std::move(towers)) {}

  RangedFloat HealthScaler = 2;
  RangedFloat HealPercentage = 1;  // of the old maximum
  bool UseSameScalerForAllCharacters = false;
  EffectsType EffectForTower = EffectsType::None, EffectForPart = EffectsType::None;

  void Activate() override;
  void Dispose() override { towers.clear(); }

 private:
  std::vector<Ref<Towers::Tower>> towers;
};

}  // namespace Logic::Boosters::Implementations::Model
