/*
 * Ties the portal effects of a rolling boss to its spawner module and passes its acid settings to
 * the barrels it launches. The idle effect is off until the boss first reaches its line and
 * StartShooting runs, and it goes off again when the spawner is lost; a shot of the spawner adds a
 * burst. Death goes through WeaponDestroyed, which stops the modules, tells them of the end,
 * destroys the units still active and then calls BlowUp.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/bosses/rolling/RollingBoss.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/barrels/AcidBarrelProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

// Throws acid, and carries a portal that lets out units. They fall with it.
class PortalBoss : public RollingBoss {
 public:
  Ref<SceneObject> effectPortalIdle, effectPortalSpawnKamikaze;
  float acidDamagePerSecond = 5, acidDurationTime = 10, acidExplosionRadius = 20;
  FIELDS(PortalBoss, RollingBoss, effectPortalIdle, effectPortalSpawnKamikaze, acidDamagePerSecond, acidDurationTime,
         acidExplosionRadius)

  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void CharacterKilled(Character::CharacterBase&) override {}
  void WeaponDestroyed() override;

  void OnProjectileSpawnedAtLauncher(Module&, Ref<Projectile::BaseProjectile> projectile, ProjectileType type) override;
  void OnProjectileShooted(Module& weaponBase, Ref<Projectile::BaseProjectile>, ProjectileType) override;

  void OnCreated() override;
  void OnFrame() override;

 protected:
  void StartShooting() override;
  float PiercingDamage() const override { return 10000; }

 private:
  void ClosePortal();
  static void DestroyUnitsOf(const UniversalWeapon::UniversalWeaponSpawnUnit& spawner);
};

void PortalBoss::OnCreated() {
  // The base call finds the spawner and gives it a delay of 0.1, so it must run first. A burst of
  // 2 seconds then makes the delay 0.5; without a particle system 0.1 stays.
  RollingBoss::OnCreated();
  if (auto burst = effectPortalSpawnKamikaze->Get<ParticleSystem>())
    spawnUnitWeapon->delayBeforeSpawnUnit = burst->duration / 4;
  effectPortalIdle->SetActive(false);
}

void PortalBoss::SpawnWeapon() {
  ClosePortal();
  RollingBoss::SpawnWeapon();
}

void PortalBoss::StartShooting() {
  RollingBoss::StartShooting();
  effectPortalIdle->SetActive(true);
}

void PortalBoss::OnFrame() {
  if (isDestroyed) return;
  // The spawner can be lost while the boss fights on. Asking whether the idle effect is active
  // closes the portal once, not on every frame.
  if (spawnUnitWeapon->IsDestroyed() && effectPortalIdle->IsActive()) ClosePortal();
  RollingBoss::OnFrame();
}

void PortalBoss::ClosePortal() {
  effectPortalIdle->SetActive(false);
  effectPortalSpawnKamikaze->SetActive(false);
}

void PortalBoss::OnProjectileSpawnedAtLauncher(Module&, Ref<Projectile::BaseProjectile> projectile,
                                               ProjectileType type) {
  auto* barrel = dynamic_cast<Projectile::AcidBarrelProjectile*>(projectile.Get());
  if (barrel && type == ProjectileType::AcidBarrel)
    barrel->SetAcidParams(acidExplosionRadius, acidDurationTime, acidDamagePerSecond);
}

void PortalBoss::OnProjectileShooted(Module& weaponBase, Ref<Projectile::BaseProjectile>, ProjectileType) {
  if (&weaponBase != spawnUnitWeapon.Get()) return;
  SoundsManager::PlaySound("PortalBoss");
  // ClosePortal may have left this object inactive, so it is switched on before the burst plays.
  effectPortalSpawnKamikaze->SetActive(true);
  if (auto burst = effectPortalSpawnKamikaze->Get<ParticleSystem>()) burst->Play();
}

void PortalBoss::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
  for (const Ref<Module>& module : listOfWeapons) module->OnPartDestroyed();
}

void PortalBoss::WeaponDestroyed() {
  if (std::exchange(isDestroyed, true)) return;
  StopWeaponMoving();
  StopShooting();
  for (const Ref<Module>& module : listOfWeapons) {
    module->WeaponDestroyed();
    if (auto* spawner = dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(module.Get()))
      DestroyUnitsOf(*spawner);
  }
  BlowUp(AchievementType::BossPortalKill);
}

void PortalBoss::DestroyUnitsOf(const UniversalWeapon::UniversalWeaponSpawnUnit& spawner) {
  // The pool is looked up by the prefab of the first enemyName, so that list must not be empty:
  // at(0) would throw. Units that are inactive or already destroyed are passed over.
  for (const Ref<WeaponGeneric>& unit : spawner.GetUnitsPool(spawner.enemyName.at(0)->GetPrefabPath()))
    if (unit->object.IsActive() && !unit->IsDestroyed()) unit->WeaponDestroyed();
}

}  // namespace Logic::Weapon
