/*
 * Heals three parts of the player's side at a single activation, each by a share of its own, and
 * shows these shares in the booster's description.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations {

// Heals crew, weapon and tower, once.
class BoosterHealAll : public ABooster {
 public:
  RangedFloat stickmansHealPercentage = 1, catapultHealPercentage = 1, towerHealPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealAll, ABooster, stickmansHealPercentage, catapultHealPercentage, towerHealPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Filled by Activate and disposed of by Teardown, which finds it empty if the booster was never
  // activated.
  BoosterPieces impl;
};

}  // namespace Logic::Boosters::Implementations
