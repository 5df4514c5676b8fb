/*
 * Ties an effect to the weapon that the player has now and to one that comes with a later spawn.
 */
#pragma once
#include "game/abilities/boosters/model/ABoosterBinder.h"

class PlayerWeaponController;

namespace Logic::Boosters::Implementations::Model {

// Binds an effect to the player's weapon.
class ABoosterImpl_ForPlayerWeapon : public ABoosterBinder<PlayerWeaponController> {
 public:
  using ABoosterBinder::ABoosterBinder;
  // Ends the subscription to a static event, which would otherwise still call this object after
  // its death.
  ~ABoosterImpl_ForPlayerWeapon() override { ABoosterImpl_ForPlayerWeapon::Dispose(); }

  void Activate() override;
  void Dispose() override;

 private:
  void OnSpawned();
};

using LambdaBoosterImpl_ForPlayerWeapon = LambdaBoosterImpl<ABoosterImpl_ForPlayerWeapon>;

}  // namespace Logic::Boosters::Implementations::Model
