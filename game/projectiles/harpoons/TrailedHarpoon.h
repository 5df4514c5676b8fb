#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"

enum class AchievementType : int;

namespace Logic::Projectile {

// What the special bolts share: a trail of particles that stays behind to fade, and the show of a hit.
class TrailedHarpoon : public BallistaHarpoonSimple {
 public:
  Ref<ParticleEmitControl> emitControl;
  FIELDS(TrailedHarpoon, BallistaHarpoonSimple, emitControl)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnDestroyed() override;

 protected:
  void ShowEffect(EffectManager::EffectsType type, Vector2 place) const;
  bool IsHitOnEnemy(const WeaponPart& part) const;

 private:
  OwnTrail trail;
};

}  // namespace Logic::Projectile
