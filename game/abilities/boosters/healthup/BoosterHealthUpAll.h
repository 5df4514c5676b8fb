/*
 * Declares the booster that strengthens crew, weapon and tower together, with a scaler and a heal
 * range for each of the three.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations {

// More health for crew, weapon and tower. It stays when the booster ends.
class BoosterHealthUpAll : public ABooster {
 public:
  // A scaler is a factor, so 1 would leave the health as it is, and Settings takes 1 off to show
  // the gain.
  RangedFloat stickmansHealthScaler = 2, stickmansHealAmount = 1;
  RangedFloat catapultHealthScaler = 2, catapultHealAmount = 1;
  RangedFloat towerHealthScaler = 2, towerHealAmount = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpAll, ABooster, stickmansHealthScaler, stickmansHealAmount, catapultHealthScaler,
         catapultHealAmount, towerHealthScaler, towerHealAmount, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Filled by Activate, disposed of by Teardown.
  BoosterPieces impl;
};

}  // namespace Logic::Boosters::Implementations
