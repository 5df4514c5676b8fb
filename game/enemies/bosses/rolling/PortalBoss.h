/*
 * Declares a rolling boss that keeps two portal effects in step with its spawner, and whose acid
 * settings are written into an acid barrel when it appears at the launcher.
 */
#pragma once
#include "game/enemies/bosses/rolling/RollingBoss.h"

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
  // The modules are not told from here of a killed character, so they shoot on.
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
  // Hides both effects and leaves the spawner itself as it is.
  void ClosePortal();
  static void DestroyUnitsOf(const UniversalWeapon::UniversalWeaponSpawnUnit& spawner);
};

}  // namespace Logic::Weapon
