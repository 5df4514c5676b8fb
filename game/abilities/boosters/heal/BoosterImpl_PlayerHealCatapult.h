/*
 * Declares the link between the player's weapon and its healer: Ready receives the player's
 * controller and sets a new healer to work.
 */
#pragma once
#include "game/abilities/boosters/heal/BoosterImpl_HealCatapult.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Boosters::Implementations::Model {

// Mends the player's weapon, and each that comes after it.
class BoosterImpl_PlayerHealCatapult : public ABoosterImpl_ForPlayerWeapon {
 public:
  RangedFloat HealPercentage = 1;
  EffectsType Effect = EffectsType::BoosterHealCatapult;

  void Dispose() override;

 protected:
  void Ready(PlayerWeaponController& player) override;

 private:
  // Stays empty until Ready has met a weapon that isn't destroyed.
  std::optional<BoosterImpl_HealCatapult> impl;
};

}  // namespace Logic::Boosters::Implementations::Model
