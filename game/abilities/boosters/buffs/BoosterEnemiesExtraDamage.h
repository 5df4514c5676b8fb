#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations {

// Enemies hurt less. They only wear its mark: it is the player's tower and weapon that take less.
class BoosterEnemiesExtraDamage : public ABooster {
 public:
  RangedFloat damageScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterEnemiesExtraDamage, ABooster, damageScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  BoosterPieces impl;
};

}  // namespace Logic::Boosters::Implementations
