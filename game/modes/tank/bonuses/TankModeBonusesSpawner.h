#pragma once
#include "game/modes/tank/bonuses/TankModeFlyingBonuses.h"

// All bonuses of one tank level.
class TankModeBonusesSpawner {
 public:
  void Launch() { flying->Launch(); }
  void Spawn(BonusType type) { flying->SpawnBonus(type); }  // at once, out of turn
  TankModeFlyingBonuses& Flying() { return *flying; }

 private:
  std::shared_ptr<TankModeFlyingBonuses> flying = std::make_shared<TankModeFlyingBonuses>();
};
