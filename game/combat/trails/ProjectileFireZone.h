#pragma once
#include "game/data/tuning/GameConsts.h"
#include "runtime/object/SceneObject.h"

enum class GameSide : int;
class CircleCollider;
class ParticleSystem;

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Projectile::Additional {

// Flames around a flying projectile, which set alight the enemies and obstacles that enter them.
class ProjectileFireZone : public Component {
 public:
  Ref<CircleCollider> fireZoneCollider;
  Ref<SceneObject> fireZoneEffect;
  float fireDamage = GameConsts::fireDamagePerSecondFromSaw;
  float fireDuration = GameConsts::fireDurationFromSaw;
  FIELDS(ProjectileFireZone, Component, fireZoneCollider, fireZoneEffect, fireDamage, fireDuration)

  void InitializeFireZone(Ref<BaseProjectile> projectile);
  void SetupFireZone(float radius);
  void ActivateFireZone() { Switch(true); }
  void DeactivateFireZone() { Switch(false); }
  GameSide GetLaunchedSide() const;
  void SetEmissionState(bool on);

  void OnTriggerEnter(Collider& other) override;

 private:
  void Switch(bool on);
  bool Ignite(const SceneObject& thing) const;  // false for what it leaves alone

  Ref<BaseProjectile> relatedProjectile;
  std::vector<Ref<ParticleSystem>> fireZoneEmission;
  bool isActive = false;
};

}  // namespace Logic::Projectile::Additional
