/*
 * Throws axes in a high arc, in two steps. IsAimed puts the axe in his hand, fixes angle and
 * power, and waits; Shoot then only starts the swing. The axe itself is launched by
 * OnAnimatorEventShoot, with the values stored while aiming.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

// Lobs axes. Each leaves his hand when his swing says so.
class TowerAllyWeaponAxeThrower : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  float shootForceMultiplier = 2, aimingSpeedMultiplier = 4, maxShootPower = 425;
  Ref<SceneObject> axeInHands;
  FIELDS(TowerAllyWeaponAxeThrower, TowerAllyWeaponThrower, shootForceMultiplier, aimingSpeedMultiplier, maxShootPower,
         axeInHands)

  void OnAnimatorEventShoot();
  void EnableAxeInHands() { axeInHands->SetActive(true); }
  OPERATIONS(Component, OnAnimatorEventShoot, EnableAxeInHands)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  virtual void CalculateShootPower(Vector3 place);

 private:
  float angle = 0, shootPower = 0;
};

Routine TowerAllyWeaponAxeThrower::IsAimed() {
  EnableAxeInHands();
  // Worked out before the wait, so a target that moves afterwards is not followed.
  CalculateShootPower(target->transform.Position());
  co_await Seconds(1 / aimingSpeedMultiplier);
}

void TowerAllyWeaponAxeThrower::CalculateShootPower(Vector3 place) {
  Vector2 hand = axeInHands->transform.Position();
  // The limit is divided by the multiplier because the speed is multiplied by it below: 425 / 2 =
  // 212.5. A launch speed of 150 gives a power of 300, and one of 250 is held at 425.
  angle = Gunnery::LobAngle(hand, place, maxShootPower / shootForceMultiplier);
  shootPower = std::min(shootForceMultiplier * Gunnery::LaunchSpeed(hand, place, angle), maxShootPower);
}

void TowerAllyWeaponAxeThrower::Shoot() {
  if (CanShoot()) animator->Play("Attack");
}

void TowerAllyWeaponAxeThrower::OnAnimatorEventShoot() {
  // Asked again, because things may have changed since the swing began.
  if (!CanShoot()) return;
  if (auto axe = Gunnery::Load(*mainWeapon, axeInHands->transform)) Gunnery::Fire(*axe, Direction(angle) * shootPower);
  axeInHands->SetActive(false);
  ResetTarget();
}

}  // namespace Logic::Towers::Weapon
