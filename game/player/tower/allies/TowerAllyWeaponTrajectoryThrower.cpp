/*
 * Throws one reusable object: Shoot puts it at the start point, activates it and gives its
 * AllyProjectile the target, and the end of its path hides it until the next throw.
 */
#include "game/player/tower/allies/TowerAllyWeaponTrajectoryThrower.h"

#include "game/player/tower/allies/AllyProjectile.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

void TowerAllyWeaponTrajectoryThrower::Shoot() {
  TowerAllyWeaponThrower::Shoot();
  // It is moved while still inactive, so it does not show for a moment where its last flight
  // ended.
  thingForThrow->transform.SetPosition(startThingThrowPoint->Position());
  thingForThrow->SetActive(true);
  mainWeapon->InitProjectile(*thingForThrow);
  thingForThrow->Get<AllyProjectile>()->OnProjectileShooted(target);
}

void TowerAllyWeaponTrajectoryThrower::OnThingPathMovingUpdate(Tween tween) {
  if (tween.IsActive() && tween.Elapsed() > 0.92f && !animator->IsPlaying("Caught") && !isFrozen)
    animator->Trigger("CaughtHummer");
}

void TowerAllyWeaponTrajectoryThrower::OnProjectileCompletedPath() {
  isFlyingThing = false;
  thingForThrow->SetActive(false);
}

}  // namespace Logic::Towers::Weapon
