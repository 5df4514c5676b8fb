/*
 * Turns a flamethrower on its target and keeps a flame on the nozzle for a set time. Shoot loads
 * the flame, stretches it to reach the target and starts Spray, which hides it, returns it to its
 * pool and frees the ally for the next round. While isShooting is set, IsCanStartRecharge holds
 * the firing loop back. OnLateFrame cuts the flame short on a freeze or destruction.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

// Sprays a flame, which stays on his nozzle.
class TowerAllyWeaponFireThrower : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  float shootDuration = 2, aimingSpeedMultiplier = 4;
  int minRotationAngle = -65, maxRotationAngle = 25;
  Ref<SceneObject> aimingBody, spawnProjectile;
  Ref<TowerWeaponPart> fireThrower;
  Vector2 flameScale{1, 1};  // from so high up, the usual flame would end in the air
  float previousAngle = 0, shootPower = 0;
  FIELDS(TowerAllyWeaponFireThrower, TowerAllyWeaponThrower, shootDuration, aimingSpeedMultiplier, minRotationAngle,
         maxRotationAngle, aimingBody, spawnProjectile, fireThrower, flameScale, previousAngle, shootPower)

  void OnLateFrame() override;

 protected:
  bool IsCanStartRecharge() const override { return !isShooting; }
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool isWin) override;
  void OnRepaired() override;

 private:
  Routine Spray();
  void HideFlame();

  bool isFireThrowerFrozen = false, isShooting = false;
  RoutineHandle spraying;
  Ref<Projectile::BaseProjectile> projectile;
};

Routine TowerAllyWeaponFireThrower::IsAimed() {
  return Turn(aimingSpeedMultiplier, [this](float share) {
    // The bearing is taken anew on each step of the turn, so a moving target is followed, within
    // the two angle limits.
    aimingBody->transform.SetAngle(
        Lerp(previousAngle, BearingFrom(*aimingBody, minRotationAngle, maxRotationAngle), share));
  });
}

void TowerAllyWeaponFireThrower::Shoot() {
  if (!CanShoot() || isFrozen) return;
  SoundsManager::PlaySound("TowerFlamethrower_shoot");
  projectile = Gunnery::Load(*mainWeapon, spawnProjectile->transform);
  // Leaving before Spray keeps isShooting false, so a failed load doesn't block the next recharge.
  if (!projectile) return;
  float reach = Projectile::FireStream::ScaleFor(spawnProjectile->transform.Position(), target->transform.Position());
  // The flame is stretched for a far target but never made shorter than flameScale: a reach of 0.8
  // stays 1, and 1.6 is used as it is.
  projectile->transform.SetLocalScale({std::max(flameScale.x, reach), flameScale.y, 1});
  Gunnery::FireAhead(*projectile, shootPower);
  // As a child of the nozzle with no rotation of its own, the flame turns with it.
  projectile->transform.SetParent(spawnProjectile->transform);
  projectile->transform.SetLocalRotation({});
  spraying.Stop();
  spraying = StartRoutine(Spray());
}

Routine TowerAllyWeaponFireThrower::Spray() {
  isFireThrowerFrozen = false;
  isShooting = true;
  animator->Set("isIdle", false);
  // With a shootDuration of 2 the flame shows for 1 second, then has 0.4 to fade before it goes
  // back to the pool.
  co_await Seconds(shootDuration * 0.5f);
  HideFlame();
  co_await Seconds(shootDuration / 5);
  animator->Set("isIdle", true);
  // The reference is given up along with the flame, so a later HideFlame can't touch one that is
  // back in the pool.
  if (projectile) std::exchange(projectile, nullptr)->ReturnToPool();
  isShooting = false;
  ResetTarget();
}

void TowerAllyWeaponFireThrower::HideFlame() {
  if (projectile) projectile->DisableVisualEffects();
}

void TowerAllyWeaponFireThrower::OnLateFrame() {
  // The flag lets the flame be hidden once instead of on every frame; Spray clears it for the next
  // shot.
  if ((fireThrower->IsFrozen() || isDestroy) && !std::exchange(isFireThrowerFrozen, true)) HideFlame();
}

void TowerAllyWeaponFireThrower::OnGameEnded(bool) {
  HideFlame();
  aimingBody->transform.SetRotation({});
}

void TowerAllyWeaponFireThrower::OnRepaired() {
  TowerAllyWeaponThrower::OnRepaired();
  // A spray that did not reach its end leaves this set, and the loop would then wait for good.
  isShooting = false;
}

}  // namespace Logic::Towers::Weapon
