#pragma once
#include "game/abilities/boosters/framework/ABooster.h"

namespace Logic::Boosters::Implementations {

// More health for the player's weapon and tower. Those that come after a continue have their own again.
class CatapultHealthBooster : public ABooster {
 public:
  float catapultHealthScaler = 2;
  float towerHealthScaler = 2;
  FIELDS(CatapultHealthBooster, ABooster, catapultHealthScaler, towerHealthScaler)

  std::unique_ptr<IBoosterSettings> Settings() const override {
    return Figures({Gain(catapultHealthScaler), Gain(towerHealthScaler)});
  }
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  void UpdateWeapon();
  void UpdateTower();
};

}  // namespace Logic::Boosters::Implementations
