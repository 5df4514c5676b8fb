/*
 * Adapts a tower catapult to a moving tank, where throw and recoil are separate moments. Shoot
 * throws the projectile, remembers its velocity and hands on to the tower's Shoot. LaunchSpoon
 * sets a flag, and OnPhysicsStep then sends the remembered velocity through LauncherShoot once the
 * hinge is at its upper limit. Aim and throw both take their velocity from GetShootVelocity, so
 * they agree. InitializeWeapon finds the hinge and must run before a spoon is launched.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/player/launchers/tank/TankLauncher.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Catapult {

// A catapult on a tank. It throws steeper, and farther while the tank drives forward. The recoil comes when the spoon
// strikes its stop.
template <class TowerCatapult>
class TankCatapult : public TankLauncher<TowerCatapult> {
 public:
  float movingShootForceMultiplier = 8;

  Ref<Transform> ForcePoint() const override { return this->projectilePositions.at(0); }
  Ref<Body> Launcher() const override { return this->catapultSpoons.at(0)->template Get<Body>(); }

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override {
    TankLauncher<TowerCatapult>::InitializeWeapon(projectileControl, controller);
    spoonHingeJoint = Launcher()->template Get<HingeJoint>();
  }

  // The tower's catapult then finds its spoon empty, and only ends the aim.
  void Shoot(int spoonIndex) override {
    // Cleared first, so that a shot from an empty spoon cannot pass on the recoil of an earlier
    // one.
    lastShootForceVelocity = {};
    if (Ref<Projectile::BaseProjectile>& loaded = this->projectiles[0]) {
      std::shared_ptr<Global::IShotToken> token = this->RegisterShotToStatistic();
      lastShootForceVelocity = GetShootVelocity(*loaded, mainThrow);
      this->Throw(loaded, lastShootForceVelocity, token);
      SoundsManager::PlaySound(this->catapultLaunchSound);
      // The same token goes along, so whatever else is thrown belongs to the one shot registered
      // above.
      ThrowTheRest(token);
    }
    TowerCatapult::Shoot(spoonIndex);
  }

  void OnPhysicsStep() override {
    if (!spoonLaunched || spoonHingeJoint->AtLimit() != LimitState::Upper) return;
    // Cleared before the event, so that a spoon resting at its stop gives no second recoil.
    spoonLaunched = false;
    this->LauncherShoot(lastShootForceVelocity);
  }

 protected:
  virtual void ThrowTheRest(const std::shared_ptr<Global::IShotToken>& /*token*/) {}
  void ShootByItself() override { Shoot(0); }

  Vector2 GetShootVelocity(const Projectile::BaseProjectile& projectile, Vector2 direction) const {
    Vector2 own = direction * (this->weaponShootSpeedMultiplier * GameMath::GetShootPower(this->aimingDistance) *
                               projectile.transform.LocalScale().x);
    // Only forward motion counts. If own is (10, 11.4) and the tank moves at (1, 0), the default
    // multiplier of 8 gives (18, 11.4); at (-1, 0) the throw stays (10, 11.4).
    Vector2 ofTank = this->tank ? this->tank->Velocity() * movingShootForceMultiplier : Vector2{};
    return ofTank.x > 0 ? own + ofTank : own;
  }

  void SetSpoonRotation() override {
    // Only the first call of an aim takes the spoon's angle as its rest. Later calls measure the
    // whole drag from there; taking it anew would add the drag up call by call.
    if (!std::exchange(this->isAiming, true)) {
      this->spoonDefaultRotation[0] = this->catapultSpoons[0]->transform.LocalAngle();
      spoonLaunched = false;
    }
    this->angleToRotateSpoon[0] = this->spoonDefaultRotation[0] - this->DrawnAngle();
  }

  void Aiming() override {
    TowerCatapult::Aiming();
    KeepSpoonOnItsHinge();
  }

  void Aiming(Vector2) override {
    // The velocity handed in is not used: the aim is worked out from the loaded projectile, just
    // as Shoot does it. An empty spoon shows no aim.
    if (auto loaded = this->projectiles[0]) TowerCatapult::Aiming(GetShootVelocity(*loaded, mainThrow));
  }

  void LaunchSpoon() override {
    this->EnableSpoonSpring();
    spoonLaunched = true;
    TowerCatapult::LaunchSpoon();
  }

 private:
  static constexpr Vector2 mainThrow{20, 22.8f};

  // The hull may have tilted since the aim began.
  void KeepSpoonOnItsHinge() {
    float hull = this->weaponParts.at(0)->transform.Angle();
    // Swing is the hull's angle less the spoon's, so minSpoonRotate is the larger bound. With the
    // hull at 10, the spoon at -75 and a minimum of 80, swing is 85 and the spoon is set back to
    // -70.
    float swing = DeltaAngle(this->catapultSpoons[0]->transform.Angle(), hull);
    if (swing > this->minSpoonRotate[0])
      this->catapultSpoons[0]->transform.SetAngle(hull - this->minSpoonRotate[0]);
    else if (swing < this->maxSpoonRotate[0])
      this->catapultSpoons[0]->transform.SetAngle(hull - this->maxSpoonRotate[0]);
  }

  Ref<HingeJoint> spoonHingeJoint;
  bool spoonLaunched = false;  // and has not reached its stop yet
  Vector2 lastShootForceVelocity;
};

}  // namespace Logic::Weapon::Catapult
