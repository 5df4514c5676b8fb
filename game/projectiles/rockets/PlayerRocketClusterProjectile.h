#pragma once
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

namespace Logic::Projectile {

// Brings more rockets of its kind, which follow it one by one. All weave along waves about the height 0.
class PlayerRocketClusterProjectile : public PlayerRocketProjectile {
 public:
  int amountAdditionalProjectiles = 2;
  float forceYOffset = 40;  // more lift for each that follows
  float delayBetweenShoots = 0.1f;
  float flySinFreq = 20, flySinMagnitude = 0.5f;    // of the first two; the magnitude is in hundreds of units
  float flySinFreq3 = 20, flySinMagnitude3 = 0.5f;  // of the rest
  float flyXPosOffset = 0.4f;                       // a step, for each hundred of the impulse
  FIELDS(PlayerRocketClusterProjectile, PlayerRocketProjectile, amountAdditionalProjectiles, forceYOffset,
         delayBetweenShoots, flySinFreq, flySinMagnitude, flySinFreq3, flySinMagnitude3, flyXPosOffset)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ResetOtherProjectiles();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnPhysicsStep() override;

 private:
  bool IsCompanion() const;
  void TakeCompanions(GameSide side, Ref<Transform> spawnPosition, float scaleFactor);
  Routine AdditionalProjectilesShoot(Vector2 shootVelocity, float delay);
  void ProjectileChanged() { ResetOtherProjectiles(); }
  float WaveHeight() const;

  std::vector<Ref<BaseProjectile>> otherProjectiles;
  float flyTime = 0, shootForce = 0, startXPos = 0;
  int indexNumber = 0;  // in the order of firing
};

}  // namespace Logic::Projectile
