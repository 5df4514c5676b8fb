/*
 * Declares a healer for towers handed over at construction, tuned through its public fields and
 * run by Activate.
 */
#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Towers {
class Tower;
}

namespace Logic::Boosters::Implementations::Model {

// Mends the blocks of towers, fallen ones too.
class BoosterImpl_HealTower : public IBoosterImplementation {
 public:
  explicit BoosterImpl_HealTower(std::vector<Ref<Towers::Tower>> towers) : towers(std::move(towers)) {}

  RangedFloat HealPercentage = 1;
  // Here it concerns towers: true gives them all one draw, false gives each its own.
  bool UseSameScalerForAllCharacters = false;
  // Shown at each repaired block, not once for the tower.
  EffectsType EffectForPart = EffectsType::None;

  void Activate() override;
  void Dispose() override { towers.clear(); }

 private:
  std::vector<Ref<Towers::Tower>> towers;
};

}  // namespace Logic::Boosters::Implementations::Model
