#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

class FireEffectContactsReaction;
namespace Logic::Additional {
class CustomWindZone;
}

namespace Logic::Projectile {

// A jet of flame. It burns all of the other side that stands in it, at every step, until its owner ends it.
class FireStream : public BaseProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;  // its trail
  Ref<Collider> triggerCollider;         // what burns
  float multiplierStickmanDamage = 0.1f;
  EffectManager::EffectsType fireStreamEffect = EffectManager::EffectsType::FireStream;
  Ref<Logic::Additional::CustomWindZone> windZone;
  int minFanForce = 500, maxFanForce = 500;  // its owner may change them for one flight
  float delayToEnableFireCollider = 1;
  FIELDS(FireStream, BaseProjectile, emitControl, triggerCollider, multiplierStickmanDamage, fireStreamEffect, windZone,
         minFanForce, maxFanForce, delayToEnableFireCollider)

  // How much longer than drawn it must be to reach that far.
  static float ScaleFor(Vector2 from, Vector2 to) { return Distance(from, to) / 21; }

  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileShieldReaction(Shield::ShieldBase&) override {}
  void DisableVisualEffects() override;

  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnDestroyed() override;

 private:
  void LightFlame();
  Routine BurnAfterDelay();
  void FireCollision(SceneObject& met);
  void Burn(WeaponPart& part);
  void Burn(Character::CharacterPart& limb);
  void Burn(Towers::TowerPart& block);
  void BurnShields(SceneObject& met);
  const FireEffectContactsReaction& Fire() const;
  float HitValue() const;

  OwnTrail trail;
  Ref<ParticleEmitControl> fireStream;
  int minFanForceCache = 0, maxFanForceCache = 0;
};

}  // namespace Logic::Projectile
