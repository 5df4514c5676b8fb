/*
 * Ties an effect to the tower that the player has now and to one that is spawned later.
 */
#pragma once
#include "game/abilities/boosters/model/ABoosterBinder.h"

namespace Logic::Towers {
class Tower;
}

namespace Logic::Boosters::Implementations::Model {

// Binds an effect to the player's tower.
class ABoosterImpl_ForPlayerTower : public ABoosterBinder<Towers::Tower> {
 public:
  using ABoosterBinder::ABoosterBinder;
  // The event is static and outlives this object, so the subscription must end here at the latest.
  ~ABoosterImpl_ForPlayerTower() override { ABoosterImpl_ForPlayerTower::Dispose(); }

  void Activate() override;
  void Dispose() override;

 private:
  void OnSpawned();
};

using LambdaBoosterImpl_ForPlayerTower = LambdaBoosterImpl<ABoosterImpl_ForPlayerTower>;

}  // namespace Logic::Boosters::Implementations::Model
