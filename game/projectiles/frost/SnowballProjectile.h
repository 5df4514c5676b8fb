#pragma once
#include "game/projectiles/common/ScreenSpot.h"
#include "game/projectiles/frost/FrozenProjectile.h"

namespace Logic::Projectile {

namespace Effects {
class IProjectileDetonationEffect;
}

// A frost charge that splashes snow over the screen when it bursts near the player.
class SnowballProjectile : public FrozenProjectile {
 public:
  int maxValueDirt = 12, minValueDirt = 2;  // blots of one splash
  float dirtMultiplierEffect = 0.75f;
  float multiplierShapeCircleRadius = 1;
  FIELDS(SnowballProjectile, FrozenProjectile, maxValueDirt, minValueDirt, dirtMultiplierEffect,
         multiplierShapeCircleRadius)

  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using FrozenProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void HitInProjectile(Ref<BaseProjectile> projectile, bool isReactionWithProjectile) override;

  void SetDirtEffect(bool isCatapultHit);  // once a flight

 protected:
  void OnDetonated() override;

 private:
  void Splash(Vector2 place, int blots) const;
  std::optional<Vector2> GetPosForDirtEffect(float distance);

  bool isDirtEffectPlay = false;
  ScreenSpot positionGridPos;
  Ref<Effects::IProjectileDetonationEffect> detonationEffect;  // tells it when to splash the screen
};

}  // namespace Logic::Projectile
