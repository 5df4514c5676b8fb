#pragma once
#include "game/player/launchers/cannons/Player_cannon_1.h"
#include "runtime/time/Curve.h"

class Animator;
class HingeJoint;

namespace Logic::Weapon::Cannon {

// A cannon whose barrel is posed by an animation, and whose shell falls the less the harder it is fired.
class PlayerWeaponRailGun : public Player_cannon_1 {
 public:
  std::string normalizedTimeParameter = "normalizedTime";
  float projectileGravityScaleMultiplier = 0.7f;
  Curve projectileGravityScale;                 // by the share of the full force
  std::vector<Ref<WeaponPart>> freezableParts;  // frost on one of them stops the control
  FIELDS(PlayerWeaponRailGun, Player_cannon_1, normalizedTimeParameter, projectileGravityScaleMultiplier,
         projectileGravityScale, freezableParts)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;

  void OnFrame() override {
    if (!IsAnyFrozen(freezableParts)) Player_cannon_1::OnFrame();
  }

 protected:
  void InitializeLauncher() override;
  void RotateItself(float speedMulti) override;
  void SetCharactersAnimatorTime() override { PoseCrew(PoseShare()); }
  void Aiming(Vector2 shootVector) override;

 private:
  float PoseShare() const;
  void UpdateProjectileGravityScale();

  Ref<HingeJoint> launcherJoint;  // it only tells how far the barrel may turn
  Ref<Animator> animator;
  float initialProjectileGravityScale = 0;
  float currentAngle = 0;
};

}  // namespace Logic::Weapon::Cannon
