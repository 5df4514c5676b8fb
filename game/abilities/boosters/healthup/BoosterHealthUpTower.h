/*
 * Raises the maximum health of the blocks in the player's tower and heals them, by way of a binder
 * that makes the piece once there is a tower.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"

namespace Logic::Boosters::Implementations {

// More health for the player's tower. It stays when the booster ends.
class BoosterHealthUpTower : public ABooster {
 public:
  RangedFloat healthScaler = 2, healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpTower, ABooster, healthScaler, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Empty until the first Activate, and still set after Teardown, which disposes of it without
  // resetting it.
  std::optional<Model::LambdaBoosterImpl_ForPlayerTower> impl;
};

}  // namespace Logic::Boosters::Implementations
