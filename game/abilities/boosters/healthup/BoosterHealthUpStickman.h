/*
 * Declares the booster that raises the health of the player's crew through a wrapper built around
 * a lambda.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"

namespace Logic::Boosters::Implementations {

// More health for the player's crew. It stays when the booster ends.
class BoosterHealthUpStickman : public ABooster {
 public:
  // A factor, where 2 doubles and 1 changes nothing; Settings shows what lies above 1.
  RangedFloat healthScaler = 2, healPercentage = 1;
  bool useSameScalerForAlStickmans = false;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpStickman, ABooster, healthScaler, healPercentage, useSameScalerForAlStickmans, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Empty before the first Activate, which is why Teardown tests it.
  std::optional<Model::LambdaBoosterImpl_ForPlayerWeapon> impl;
};

}  // namespace Logic::Boosters::Implementations
