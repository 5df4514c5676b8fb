/*
 * Declares the one-shot booster for the player's tower, which leaves the mending to an
 * implementation object.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealTower.h"

namespace Logic::Boosters::Implementations {

// Mends the player's tower, once.
class BoosterHealTower : public ABooster {
 public:
  // A share and not a percentage: BoosterImpl_HealTower multiplies the drawn value by 100, so 1
  // becomes 100.
  RangedFloat healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealTower, ABooster, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_PlayerHealTower> impl;
};

}  // namespace Logic::Boosters::Implementations
