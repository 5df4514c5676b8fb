/*
 * Turns a target's place into an angle and a power, swings the tube there, then launches one
 * grenade. The base's prepare loop calls IsAimed before Shoot, and the two share angle and
 * shootPower. Without the aiming step shootPower stays 0, so this ally relies on isNeedAiming
 * being set.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Towers::Weapon {

// Lobs grenades from a tube on his shoulder.
class TowerAllyWeaponGrenadeLauncher : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  float aimingSpeedMultiplier = 4, shootForceMultiplier = 2, maxShootPower = 425;
  Ref<SceneObject> launcher, aimingBody;
  Ref<ParticleSystem> shootParticles;
  FIELDS(TowerAllyWeaponGrenadeLauncher, TowerAllyWeaponThrower, aimingSpeedMultiplier, shootForceMultiplier,
         maxShootPower, launcher, aimingBody, shootParticles)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool) override { aimingBody->transform.SetRotation({}); }
  virtual void CalculateShootPower(Vector3 place);

 private:
  float previousAngle = 0, angle = 0, shootPower = 0;
};

// Angle and power are worked out once, when the turn begins; an enemy who moves during the turn is
// not followed.
Routine TowerAllyWeaponGrenadeLauncher::IsAimed() {
  CalculateShootPower(target->transform.Position());
  return Turn(aimingSpeedMultiplier,
              [this](float share) { aimingBody->transform.SetAngle(Lerp(previousAngle, angle, share)); });
}

void TowerAllyWeaponGrenadeLauncher::CalculateShootPower(Vector3 place) {
  Vector2 shoulder = aimingBody->transform.Position();
  // The last angle becomes the start of the new turn. The angle is sought for the unmultiplied
  // speed limit, with the defaults 425 / 2 = 212.5.
  previousAngle = std::exchange(angle, Gunnery::LobAngle(shoulder, place, maxShootPower / shootForceMultiplier));
  // With the defaults a launch speed of 150 gives 300, while 230 would give 460 and is cut to 425.
  shootPower = std::min(shootForceMultiplier * Gunnery::LaunchSpeed(shoulder, place, angle), maxShootPower);
}

void TowerAllyWeaponGrenadeLauncher::Shoot() {
  if (!CanShoot()) return;
  if (auto grenade = Gunnery::Load(*mainWeapon, launcher->transform)) {
    Gunnery::FireAhead(*grenade, shootPower);
    animator->Play("Attack");
  } else {
    Log::Error("Cannot load projectile for grenade launcher");
  }
  // Makes the next SearchTarget choose afresh instead of keeping an enemy who is still active.
  ResetTarget();
  shootParticles->object.SetActive(true);
  shootParticles->Play();
  SoundsManager::PlaySound("TowerGrenadeLauncher_shoot");
}

}  // namespace Logic::Towers::Weapon
