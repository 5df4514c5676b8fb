/*
 * Declares the link between the player's tower and BoosterImpl_HealTower, which is built anew
 * whenever Ready gets a tower.
 */
#pragma once
#include "game/abilities/boosters/heal/BoosterImpl_HealTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Boosters::Implementations::Model {

// Mends the player's tower, and each that comes after it.
class BoosterImpl_PlayerHealTower : public ABoosterImpl_ForPlayerTower {
 public:
  using ABoosterImpl_ForPlayerTower::ABoosterImpl_ForPlayerTower;

  // Copied to the healer in Ready, so a later change waits for the next Ready.
  RangedFloat HealPercentage = 1;
  EffectsType EffectForPart = EffectsType::BoosterHealTower;

  void Dispose() override;

 protected:
  void Ready(Towers::Tower& tower) override;

 private:
  std::optional<BoosterImpl_HealTower> impl;
};

}  // namespace Logic::Boosters::Implementations::Model
