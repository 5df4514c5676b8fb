#include "game/player/tower/allies/TowerAllyWeaponAxeThrower.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

Routine TowerAllyWeaponAxeThrower::IsAimed() {
  EnableAxeInHands();
  CalculateShootPower(target->transform.Position());
  co_await Seconds(1 / aimingSpeedMultiplier);
}

void TowerAllyWeaponAxeThrower::CalculateShootPower(Vector3 place) {
  Vector2 hand = axeInHands->transform.Position();
  angle = Gunnery::LobAngle(hand, place);
  shootPower = std::min(shootForceMultiplier * Gunnery::LaunchSpeed(hand, place, angle), maxShootPower);
}

void TowerAllyWeaponAxeThrower::Shoot() {
  if (CanShoot()) animator->Play("Attack");
}

void TowerAllyWeaponAxeThrower::OnAnimatorEventShoot() {
  if (!CanShoot()) return;
  if (auto axe = Gunnery::Load(*mainWeapon, axeInHands->transform)) Gunnery::Fire(*axe, Direction(angle) * shootPower);
  axeInHands->SetActive(false);
  ResetTarget();
}

}  // namespace Logic::Towers::Weapon
