#pragma once
#include <functional>

#include "game/combat/damage/IDamageSource.h"
#include "game/combat/damage/IHasHealth.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/object/Layers.h"

class Body;
class ContactReactionArea;
class ParticleSystem;
class WeaponPart;

namespace Logic::Projectile {

class BaseProjectile;
class ProjectileDebris;
class WeaponPartsChecker;

// A boulder that rolls along the ground and crushes what it meets, until it has dealt all the damage that is in it.
// It belongs to no pool: whoever copies it calls Roll, and it destroys itself.
class RollingStoneProjectile : public Component, public IHasHealth, public IDamageSource {
 public:
  Vector2 Force{10, 0};
  float Torque = 180;
  float initialAcumulatedDamage = 5000;
  float AcumlatedDamageReduceCoefficient = 1;  // what a point of damage to parts and stickmen costs it
  float DamageToBossesScaler = 1;
  bool destroyWhenOutOfScreen = true;
  Ref<ProjectileDebris> debris;
  LayerMask tryToIgnore;  // it rolls through what lies on these
  Ref<ParticleSystem> groundParticles;
  PlaySoundSettings sfx;
  Ref<WeaponPartsChecker> partsChecker;
  float damageDelay_WeaponParts = 0.05f;
  FIELDS(RollingStoneProjectile, Component, Force, Torque, initialAcumulatedDamage, AcumlatedDamageReduceCoefficient,
         DamageToBossesScaler, destroyWhenOutOfScreen, debris, tryToIgnore, groundParticles, sfx, partsChecker,
         damageDelay_WeaponParts)

  float CurrentAcumulatedDamage = 0;  // still to be dealt

  void Roll() { Roll(Force, Torque); }
  void Roll(Vector2 direction, float rotationAmount);
  void StopRolling();
  Rect Bounds() const;

  Ref<SceneObject> GetSceneObject() const override { return object; }
  float GetHealth() const override { return CurrentAcumulatedDamage; }

  void OnCreated() override;
  void OnPhysicsStep() override;
  void OnFrame() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override { TryToIgnore(other); }
  void OnDisabled() override { StopFx(); }

 private:
  void TryToIgnore(Collider& other);
  void OnDetected(Collider& other);
  void CheckPart(WeaponPart& part);
  Routine CrushPart(Ref<WeaponPart> part);
  Routine CrushProjectile(Ref<BaseProjectile> shot);
  void DamageObject(float health, const std::function<void(float)>& damager, float coefficient);
  bool HasLeftScreen();
  void WatchSpeed();
  Routine BreakUnlessMoved();
  void BrokeStone();
  void PlayFx();
  void StopFx();

  Ref<Body> body;
  Ref<Collider> collider;  // its solid one
  RoutineHandle stopTimer;
  Vector3 initParticlesLocalPosition;
  Quaternion initParticlesRotation;
  bool isRolling = false, isBroken = false;
  bool wasInsideScreen = false, isIntersectsScreen = false;
};

}  // namespace Logic::Projectile
