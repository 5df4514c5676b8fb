#pragma once
#include "game/combat/projectile/IInitializator.h"
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

namespace Logic::Projectile {

// Gives the player's rocket the engine that its launcher wants.
class PlayerRocketInitializator : public Component, public IInitializator {
 public:
  float forcePerTick = 3000;
  FIELDS(PlayerRocketInitializator, Component, forcePerTick)

  void Init(SceneObject& instance) override {
    if (Ref<PlayerRocketProjectile> rocket = instance.Get<PlayerRocketProjectile>())
      rocket->forcePerTick = forcePerTick;
  }
};

}  // namespace Logic::Projectile
