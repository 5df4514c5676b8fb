/*
 * Declares a trailed bolt that hooks into spawning, shooting, hitting and sticking to add its own
 * effects and sounds.
 */
#pragma once
#include "game/projectiles/harpoons/TrailedHarpoon.h"

namespace Logic::Projectile {

// A bolt that spills a drop of acid where it sticks.
class BallistaHarpoonAcid : public TrailedHarpoon {
  FIELDS(BallistaHarpoonAcid, TrailedHarpoon)

 public:
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) override;
  void ProjectileStuck(SceneObject& target) override;

  void OnDisabled() override;

 private:
  void ShowHit();
  void SpillDrop();

  // Two flags, because a bolt may show its hit on a part and spill its drop later, when it sticks.
  bool acidParticleCalled = false, hitEffectCalled = false;
};

}  // namespace Logic::Projectile
