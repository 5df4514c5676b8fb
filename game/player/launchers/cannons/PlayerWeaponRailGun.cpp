#include "game/player/launchers/cannons/PlayerWeaponRailGun.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/alignment/ITagIk.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Cannon {

void PlayerWeaponRailGun::InitializeLauncher() {
  animator = Get<Animator>();
  animator->SetEnabled(true);
  Player_cannon_1::InitializeLauncher();
  launcherJoint = cannonLauncher->Get<HingeJoint>();
  launcherJoint->useLimits = false;
  launcherJoint->SetEnabled(false);
  for (const Ref<Joint>& joint : GetAllBelow<Joint>())
    if (joint->Get<WeaponPart>()) joint->autoAnchor = false;
  for (const Ref<Body>& body : cannonLauncher->GetAllBelow<Body>()) body->SetKind(BodyKind::Kinematic);
  currentAngle = angleToRotate;
}

void PlayerWeaponRailGun::SpawnWeapon() {
  Player_cannon_1::SpawnWeapon();
  launcherJoint->SetEnabled(false);
}

void PlayerWeaponRailGun::RotateItself(float speedMulti) {
  launcherJoint->SetEnabled(false);
  currentAngle = LerpAngle(currentAngle, angleToRotate, Time::frame * 24 * speedMulti);
  animator->Set(normalizedTimeParameter, PoseShare());
}

float PlayerWeaponRailGun::PoseShare() const {
  return minLauncherRotate == maxLauncherRotate ? 0 : InverseLerp(minLauncherRotate, maxLauncherRotate, currentAngle);
}

Ref<Projectile::BaseProjectile> PlayerWeaponRailGun::BorrowProjectileFromPool(ProjectileType type) {
  Ref<Shot> shell = Player_cannon_1::BorrowProjectileFromPool(type);
  if (shell) initialProjectileGravityScale = shell->GetBody()->GravityScale();
  return shell;
}

void PlayerWeaponRailGun::UpdateProjectileGravityScale() {
  if (!projectile) return;
  projectile->GetBody()->SetGravityScale(initialProjectileGravityScale * projectileGravityScaleMultiplier *
                                         projectileGravityScale.At(shootPowerNormalized));
}

void PlayerWeaponRailGun::Aiming(Vector2 shootVector) {
  UpdateProjectileGravityScale();
  Player_cannon_1::Aiming(shootVector);
}

void PlayerWeaponRailGun::Shoot() {
  UpdateProjectileGravityScale();
  Player_cannon_1::Shoot();
}

void PlayerWeaponRailGun::WeaponDestroyed() {
  Player_cannon_1::WeaponDestroyed();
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
