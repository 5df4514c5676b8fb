/*
 * Declares a one-shot booster that leaves the mending of the player's weapon to an implementation
 * object it holds as a member.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealCatapult.h"

namespace Logic::Boosters::Implementations {

// Mends the player's weapon, once.
class BoosterHealCatapult : public ABooster {
 public:
  RangedFloat helPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealCatapult, ABooster, helPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Empty until it is emplaced, so code that may run earlier has to test it first.
  std::optional<Model::BoosterImpl_PlayerHealCatapult> impl;
};

}  // namespace Logic::Boosters::Implementations
