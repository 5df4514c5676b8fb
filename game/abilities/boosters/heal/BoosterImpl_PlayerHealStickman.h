#pragma once
#include "game/abilities/boosters/heal/BoosterImpl_HealStickman.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Boosters::Implementations::Model {

// Heals the crew of the player's weapon, and each that comes after it.
class BoosterImpl_PlayerHealStickman : public ABoosterImpl_ForPlayerWeapon {
 public:
  RangedFloat HealPercentage = 1;
  bool UseSameScalerForAllCharacters = false;
  EffectsType Effect = EffectsType::BoosterHealStickman;

  void Dispose() override;

 protected:
  void Ready(PlayerWeaponController& player) override;

 private:
  std::optional<BoosterImpl_HealStickman> impl;
};

}  // namespace Logic::Boosters::Implementations::Model
