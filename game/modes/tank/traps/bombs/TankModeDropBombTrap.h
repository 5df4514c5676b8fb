#pragma once
#include "game/modes/tank/traps/TankModeTrapBase.h"

class Body;
class TankModeSplashDamageModule;

class TankModeDropBombTrapModel : public TankModeTrapModel {
 public:
  Ref<EffectData> explodeEffect;
  Vector2 startFlyingForce{0, 100};
  float triggerRayAngle = -110;  // where it looks for the tank: down, and a little to the left
  FIELDS(TankModeDropBombTrapModel, TankModeTrapModel, explodeEffect, startFlyingForce, triggerRayAngle)
};

// Hangs under an island until it sees the tank or is shot loose. Then the first thing that it touches sets it off.
// Its first part is what falls.
class TankModeDropBombTrap : public TankModeTrapBase {
 public:
  Ref<Collider> physicCollider;
  FIELDS(TankModeDropBombTrap, TankModeTrapBase, physicCollider)

  void Initialize() override;
  void StartFlying(Vector2 additionalForce = {});
  void OnTrapDestroyed() override;

  bool IsFlying() const { return isFlying; }
  Ref<TankModeDropBombTrapModel> CurrentModel() const {
    return dynamic_cast<TankModeDropBombTrapModel*>(BasicModel().Get());
  }

  void OnPhysicsStep() override;

 protected:
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance) override;
  void OnDetectAnyCollider(ContactSource source, Collider& collider, float distance) override;
  void OnWeaponPartHitTrap(WeaponPart& part) override;

 private:
  Ref<TankModeSplashDamageModule> damagingModule;
  Ref<Body> rigidbody;
  bool isFlying = false;
};
