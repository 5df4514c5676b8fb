#pragma once
#include "game/projectiles/shells/PelletProjectile.h"

class TrailRenderer;

namespace Logic::Projectile {

// The heavy shell's pellet. It flies through what it hits until its hits or its time are used up, and fades.
class BertaPellet : public PelletProjectile {
  FIELDS(BertaPellet, PelletProjectile)

 public:
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SetBertaPelletData(int hitCount, float liveTime, float duration);
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void Expired(bool force);

  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Routine Expire();
  void SetOpacity(float opacity);

  Ref<TrailRenderer> trailRenderer;
  int maxHitCount = 0;
  float maxLiveTime = 0, fadeOutDuration = 0;
  bool isExpired = false;
  RoutineHandle fading;
};

}  // namespace Logic::Projectile
