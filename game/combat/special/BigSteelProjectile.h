#pragma once
#include "game/projectiles/shells/BertaSteel.h"

// A boss's shell that flies without colliders, and bursts as soon as its middle is inside something of the player's.
class BigSteelProjectile : public Logic::Projectile::BertaSteel {
 public:
  FIELDS(BigSteelProjectile, Logic::Projectile::BertaSteel)

  void SetStateOverlayPoint(bool state) { isCanOverlayPoint = state; }

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void OnPhysicsStep() override;

 private:
  bool isCanOverlayPoint = false;
};
