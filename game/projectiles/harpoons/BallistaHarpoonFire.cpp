/*
 * Adds sounds, a hit effect and an achievement count to the inherited flight. Each override leaves
 * the real work to TrailedHarpoon, and the two reactions first turn away touches that should not
 * count.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/harpoons/TrailedHarpoon.h"
#include "runtime/physics/Effectors.h"

namespace Logic::Projectile {

// A burning bolt.
class BallistaHarpoonFire : public TrailedHarpoon {
  FIELDS(BallistaHarpoonFire, TrailedHarpoon)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) override;
};

void BallistaHarpoonFire::Shoot(Vector2 shootVelocity, bool isSpent) {
  TrailedHarpoon::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
  SoundsManager::PlaySound("FireHarpoon_Shoot", {.maxAmountOnScene = 3});
}

void BallistaHarpoonFire::ProjectileCatapultReaction(WeaponPart& part) {
  // Returning here skips the base reaction too. Before launch, or on a part of its own side, the
  // bolt neither glances off metal nor pushes a flying part aside.
  if (!IsHitOnEnemy(part)) return;
  ShowEffect(EffectManager::EffectsType::FireHarpoonHit, pointEffect->transform.Position());
  SoundsManager::PlaySound("FireHarpoon_Detonation");
  TrailedHarpoon::ProjectileCatapultReaction(part);
}

void BallistaHarpoonFire::ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) {
  // A bolt not yet launched, or one whose object is already switched off, neither takes hold nor
  // makes a sound.
  if (!isLaunched || !object.ActiveSelf()) return;
  TrailedHarpoon::ProjectileObstacleReaction(obstacle);
  SoundsManager::PlaySound("FireHarpoon_Detonation");
}

}  // namespace Logic::Projectile
