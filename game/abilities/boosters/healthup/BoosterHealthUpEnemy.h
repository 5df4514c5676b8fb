#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForEnemyWeapon.h"

namespace Logic::Boosters::Implementations {

// Less health for every enemy who is there, or comes while it lasts.
class BoosterHealthUpEnemy : public ABooster {
 public:
  RangedFloat healthScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpEnemy, ABooster, healthScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::LambdaBoosterImpl_ForEnemyWeapon> impl;
};

}  // namespace Logic::Boosters::Implementations
