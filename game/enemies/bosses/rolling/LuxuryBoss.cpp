/*
 * Runs a rolling boss whose covered cannon is announced by particles and a sound before its
 * recharge ends. When that cannon starts to recharge, a routine takes its timing from the recharge
 * length. Broken parts lead to the end in two ways: a critical one runs WeaponDestroyed, and a
 * destroyed explosiveHolder sets off the explosive. WeaponDestroyed stops the boss and then hands
 * over to BlowUp in the base class.
 */
#include "game/characters/CharacterBase.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/rolling/RollingBoss.h"
#include "game/enemies/modules/cannons/UniversalWeaponCannonCover.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

// A state coach with a covered cannon that is seen and heard to charge. A hit in its treasure chest ends it.
class LuxuryBoss : public RollingBoss {
 public:
  Ref<WeaponPart> explosiveHolder;
  Ref<ParticleSystem> freezeCannonParticle;
  FIELDS(LuxuryBoss, RollingBoss, explosiveHolder, freezeCannonParticle)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void PartDestroyed(bool isCritical) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;

  void OnProjectileShooted(Module& weaponBase, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void OnWeaponRechargeStarted(Module& weaponBase, float rechargeTime, bool isFastShoot) override;

 protected:
  float PiercingDamage() const override { return 999999; }

 private:
  Routine AnnounceShot(Ref<Module> cannon, float rechargeTime);
};

void LuxuryBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  RollingBoss::InitializeWeapon(projectileControl, controller);
  Helper::CreateScreenGrid();
}

void LuxuryBoss::OnWeaponRechargeStarted(Module& weaponBase, float rechargeTime, bool) {
  // Other modules recharge without a warning, so the cast picks out the covered cannon.
  if (object.IsActive() && dynamic_cast<UniversalWeapon::UniversalWeaponCannonCover*>(&weaponBase))
    StartRoutine(AnnounceShot(weaponBase, rechargeTime));
}

Routine LuxuryBoss::AnnounceShot(Ref<Module> cannon, float rechargeTime) {
  // With a recharge of 6 seconds the particles start at 4.5, the sound comes at 5.7 and the
  // particles stop at 6.5. Boss or cannon may be lost during this first wait, hence the check
  // after it.
  co_await RealSeconds(rechargeTime - 1.5f);
  if (isDestroyed || cannon->IsDestroyed()) co_return;
  freezeCannonParticle->Play();
  co_await RealSeconds(1.2f);
  SoundsManager::PlaySound("EnemyBossLuxury_ShootBigCannon");
  co_await RealSeconds(0.8f);
  freezeCannonParticle->Stop();
}

void LuxuryBoss::OnProjectileShooted(Module& weaponBase, Ref<Projectile::BaseProjectile>, ProjectileType) {
  if (&weaponBase == spawnUnitWeapon.Get()) SoundsManager::PlaySound("PortalBoss");
  if (dynamic_cast<UniversalWeapon::UniversalWeaponCannonCover*>(&weaponBase)) freezeCannonParticle->Play();
}

void LuxuryBoss::CharacterKilled(Character::CharacterBase& character) {
  for (const Ref<Module>& module : listOfWeapons) module->CharacterKilled();
  character.ReleaseWeaponParts();
}

void LuxuryBoss::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
  if (explosiveHolder->IsDestroyed()) DetonateExplosive(false);
}

void LuxuryBoss::WeaponDestroyed() {
  // A second call finds the flag set and leaves, so the kill is counted once. Setting it first
  // also keeps OnFrame from driving the wheels again.
  if (std::exchange(isDestroyed, true)) return;
  StopWeaponMoving();
  StopShooting();
  BlowUp(AchievementType::BossLuxuaryKill);
}

}  // namespace Logic::Weapon
