/*
 * Spins the barrel up before each shot, then spawns and launches the projectile in one go, with no
 * timer between. The spin is a tween on the animator's speed, which has to be killed before
 * anything else sets that speed for good. When the game ends, the weapon asks for its slot to be
 * closed.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/projectiles/frost/FrozenProjectile.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers {

// The special weapon that shoots frost, once its barrel has spun up.
class TowerSpecialCannon : public TowerSpecialAimedWeapon {
 public:
  float frozenTime = 5, maxBarrelAnimSpeed = 5;
  Ref<Animator> barrelAnim;
  FIELDS(TowerSpecialCannon, TowerSpecialAimedWeapon, frozenTime, maxBarrelAnimSpeed, barrelAnim)

  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;
  void StopWeaponShooting() override;

 protected:
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void OnGameEnded(bool) override { CloseSlot(); }

 private:
  Tween spinUp;
};

void TowerSpecialCannon::InitializeWeaponControl(TowerSpecialWeapon& weapon) {
  TowerSpecialAimedWeapon::InitializeWeaponControl(weapon);
  barrelAnim->speed = 0;
}

void TowerSpecialCannon::StopWeaponShooting() {
  TowerSpecialAimedWeapon::StopWeaponShooting();
  barrelAnim->speed = 0;
  // A tween left alive would speed up the barrel of a stopped weapon.
  spinUp.Kill();
}

Routine TowerSpecialCannon::LoadAndLaunch() {
  float seconds = timeBeforeLaunch * shootSpeedMultiplier;
  barrelAnim->speed = 0;
  spinUp = FieldTo(barrelAnim, &Animator::speed, maxBarrelAnimSpeed, seconds);
  co_await RealSeconds(seconds);
  // The weapon may have been frozen or switched off during the spin, so the shot waits until it is
  // ready again.
  co_await Ready();
  // The tween may not have finished yet, and would then overwrite the speed set next.
  spinUp.Kill();
  barrelAnim->speed = 1;
  EffectManager::PlayEffectAsPlayer(EffectManager::EffectsType::Tower_IceCannonShoot, projectilePosition->Position(),
                                    2);
  SpawnProjectile();
  LaunchProjectile();
  SoundsManager::PlaySound(shootSoundEffect);
}

void TowerSpecialCannon::SpawnProjectile() {
  // The base's SpawnProjectile is not called because it would also schedule a launch, on top of
  // the direct one in LoadAndLaunch.
  MakeProjectile(nullptr);
  if (auto frost = spawnedProjectiles->Get<Projectile::FrozenProjectile>()) {
    frost->OverrideFrozenCatapultTime(frozenTime);
    frost->OverrideFrozenCharacterTime(frozenTime);
  }
  mainWeapon->InitProjectile(*spawnedProjectiles);
}

}  // namespace Logic::Towers
