/*
 * Declares a booster that keeps two shot multipliers, both 2 by default, and a reference to the
 * level's projectile control object.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"

namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::Boosters::Implementations {

// More shots in each slot of a bonus level.
class BonusLevelProjectilesCountBooster : public ABooster {
 public:
  float defaultAlotProjectilesCountMultiplier = 2;
  float additionalSlotsProjectilesCountMultiplier = 2;
  FIELDS(BonusLevelProjectilesCountBooster, ABooster, defaultAlotProjectilesCountMultiplier,
         additionalSlotsProjectilesCountMultiplier)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  // Empty on purpose of the interface: ending the booster undoes nothing through this hook.
  void Teardown() override {}

 private:
  void MultiplyShots();

  Ref<Global::LevelProjectileControll> slots;
};

}  // namespace Logic::Boosters::Implementations
