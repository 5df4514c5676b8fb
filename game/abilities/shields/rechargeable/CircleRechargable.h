#pragma once
#include <deque>

#include "game/abilities/shields/ShieldBase.h"
#include "runtime/time/Tween.h"

namespace Logic::Shield {

// A dome that is always on. It fades with each hit, forgives one after a quiet spell, and goes down for a while at the
// last.
class CircleRechargable : public ShieldBase {
 public:
  Ref<SceneObject> lightingParticle;  // may be none
  Ref<SceneObject> shieldGenerator;
  Vector3 activeScale{1, 1, 1};
  Vector3 inactiveScale;
  Ref<SceneObject> shieldItself;  // active while it is up
  int maxHitCount = 3;            // the player's take these three from their upgrade
  float oneHitRecharge = 6;
  float fullShieldRecharge = 15;
  FIELDS(CircleRechargable, ShieldBase, lightingParticle, shieldGenerator, activeScale, inactiveScale, shieldItself,
         maxHitCount, oneHitRecharge, fullShieldRecharge)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool) override {}
  void Deactivate() override {}
  void ActivateForShop() override;
  void WeaponDestroyed() override;

  void ProjectileReact(SceneObject& collision) override;
  void CatapultPartReact(SceneObject& collision) override;
  void ShieldHit(float damage) override;
  void ShieldReact() override {}  // it fades, and does not pulse

  virtual void ActivateShield();
  virtual void DeactivateShield();
  virtual void ForceDeactivateShield();

  // What wears any shield down by and by, as a beam or a flame, is one hit a second for one that counts them.
  static void Burn(ShieldBase& shield, float damage);

 protected:
  virtual void UpdateRechargeTick(float speedMulti);
  float SpentShare() const { return static_cast<float>(currentHitCount) / std::max(maxHitCount, 1); }

  int currentHitCount = 0;
  float rechargeTimer = 0;
  Vector3 targetScale;
  bool switchingOn = false;
  bool isActive = false;

 private:
  // A pooled projectile that flies again is another shot.
  using Flight = std::pair<Ref<Projectile::BaseProjectile>, int>;

  void PlaceGenerator(WeaponController& weapon);
  void ReadUpgrade();
  Routine Recharge();
  void RechargeTo(int hitCount);
  void ForgetOldestShot(float seconds);
  void UpdateTransparency();
  void ShowBody(bool shown);
  void Switch(bool on);
  Routine Switching();

  std::deque<Flight> listOfHittedProjectiles;
  float projectileClearTime = 0;
  double burnCountedUntil = 0;
  ShieldPasses uncountedPasses;  // a second pass keeps a shot from being counted
  RoutineHandle recharge, switching;
  Tween scaling;
};

}  // namespace Logic::Shield
