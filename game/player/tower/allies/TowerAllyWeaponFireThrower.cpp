#include "game/player/tower/allies/TowerAllyWeaponFireThrower.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

Routine TowerAllyWeaponFireThrower::IsAimed() {
  return Turn(aimingSpeedMultiplier, [this](float share) {
    aimingBody->transform.SetAngle(
        Lerp(previousAngle, BearingFrom(*aimingBody, minRotationAngle, maxRotationAngle), share));
  });
}

void TowerAllyWeaponFireThrower::Shoot() {
  if (!CanShoot() || isFrozen) return;
  SoundsManager::PlaySound("TowerFlamethrower_shoot");
  projectile = Gunnery::Load(*mainWeapon, spawnProjectile->transform);
  if (!projectile) return;
  Gunnery::FireAhead(*projectile, shootPower);
  projectile->transform.SetParent(spawnProjectile->transform);
  projectile->transform.SetLocalRotation({});
  spraying.Stop();
  spraying = StartRoutine(Spray());
}

Routine TowerAllyWeaponFireThrower::Spray() {
  isFireThrowerFrozen = false;
  isShooting = true;
  animator->Set("isIdle", false);
  co_await Seconds(shootDuration * 0.5f);
  HideFlame();
  co_await Seconds(shootDuration / 5);
  animator->Set("isIdle", true);
  if (projectile) std::exchange(projectile, nullptr)->ReturnToPool();
  isShooting = false;
  ResetTarget();
}

void TowerAllyWeaponFireThrower::HideFlame() {
  if (projectile) projectile->DisableVisualEffects();
}

void TowerAllyWeaponFireThrower::OnLateFrame() {
  if ((fireThrower->IsFrozen() || isDestroy) && !std::exchange(isFireThrowerFrozen, true)) HideFlame();
}

void TowerAllyWeaponFireThrower::OnGameEnded(bool) {
  HideFlame();
  aimingBody->transform.SetRotation({});
}

void TowerAllyWeaponFireThrower::OnRepaired() {
  TowerAllyWeaponThrower::OnRepaired();
  isShooting = false;
}

}  // namespace Logic::Towers::Weapon
