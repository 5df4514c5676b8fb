/*
 * Poses a cannon's barrel through an animator parameter instead of a physics hinge, and ties the
 * gravity of the loaded shell to the force of the shot. RotateItself eases currentAngle toward
 * angleToRotate, and PoseShare turns that angle into a share of the barrel's range, which drives
 * both the barrel's animation and the crew. InitializeLauncher has to run before the rest, because
 * it fetches the animator and the hinge that they use.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/alignment/ITagIk.h"
#include "game/player/launchers/cannons/Player_cannon_1.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Curve.h"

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
    // Frost skips the whole base frame, and with it the reading of the finger, so the barrel keeps
    // its last pose.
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
  // Trails behind angleToRotate; the pose is computed from this one, not from the target.
  float currentAngle = 0;
};

void PlayerWeaponRailGun::InitializeLauncher() {
  animator = Get<Animator>();
  animator->SetEnabled(true);
  Player_cannon_1::InitializeLauncher();
  launcherJoint = cannonLauncher->Get<HingeJoint>();
  // The animation moves the barrel, so the hinge may neither limit nor hold it.
  launcherJoint->useLimits = false;
  launcherJoint->SetEnabled(false);
  for (const Ref<Joint>& joint : GetAllBelow<Joint>())
    if (joint->Get<WeaponPart>()) joint->autoAnchor = false;
  for (const Ref<Body>& body : cannonLauncher->GetAllBelow<Body>()) body->SetKind(BodyKind::Kinematic);
  // Starting at the target keeps the barrel from swinging up from 0 in the first frames.
  currentAngle = angleToRotate;
}

void PlayerWeaponRailGun::SpawnWeapon() {
  Player_cannon_1::SpawnWeapon();
  launcherJoint->SetEnabled(false);
}

void PlayerWeaponRailGun::RotateItself(float speedMulti) {
  launcherJoint->SetEnabled(false);
  // Closes a part of the remaining gap each time. With a frame of 1/60 and speedMulti 1 that part
  // is 0.4, so from 0 toward 30 the angle goes to 12, then 19.2.
  currentAngle = LerpAngle(currentAngle, angleToRotate, Time::frame * 24 * speedMulti);
  animator->Set(normalizedTimeParameter, PoseShare());
}

float PlayerWeaponRailGun::PoseShare() const {
  // Equal limits leave no range to divide by, so the share is 0. With limits -10 and 50, an angle
  // of 20 gives 0.5.
  return minLauncherRotate == maxLauncherRotate ? 0 : InverseLerp(minLauncherRotate, maxLauncherRotate, currentAngle);
}

Ref<Projectile::BaseProjectile> PlayerWeaponRailGun::BorrowProjectileFromPool(ProjectileType type) {
  Ref<Shot> shell = Player_cannon_1::BorrowProjectileFromPool(type);
  // Read before any scaling here, so that repeated aiming starts from the same value and does not
  // compound the multiplier.
  if (shell) initialProjectileGravityScale = shell->GetBody()->GravityScale();
  return shell;
}

void PlayerWeaponRailGun::UpdateProjectileGravityScale() {
  if (!projectile) return;
  // A shell of scale 1 with the multiplier at 0.7 and the curve at 0.5 gets 0.35.
  projectile->GetBody()->SetGravityScale(initialProjectileGravityScale * projectileGravityScaleMultiplier *
                                         projectileGravityScale.At(shootPowerNormalized));
}

void PlayerWeaponRailGun::Aiming(Vector2 shootVector) {
  UpdateProjectileGravityScale();
  Player_cannon_1::Aiming(shootVector);
}

void PlayerWeaponRailGun::Shoot() {
  // Set before the base call, so that the shell leaves with the gravity that belongs to its final
  // force.
  UpdateProjectileGravityScale();
  Player_cannon_1::Shoot();
}

void PlayerWeaponRailGun::WeaponDestroyed() {
  Player_cannon_1::WeaponDestroyed();
  // A running animator would go on posing the parts of the wreck.
  animator->SetEnabled(false);
  for (const Ref<Component>& component : GetAllBelow<Component>())
    if (dynamic_cast<Utils::Ik::ITagIk*>(component.Get())) component->SetEnabled(false);
  for (const Ref<WeaponPart>& part : weaponParts) {
    Ref<Body> body = part->Get<Body>();
    if (!body) continue;
    body->SetDrag(0);
    body->SetMass(30);
    body->SetSpinDrag(0.01f);
  }
}

}  // namespace Logic::Weapon::Cannon
