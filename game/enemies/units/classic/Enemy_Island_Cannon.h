#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/classic/EnemyBallistaBase.h"

namespace Logic::Weapon::Ballista {

// A cannon on an island that its gunner aims by hand. Its shell lies hidden in the barrel until the shot.
class Enemy_Island_Cannon : public EnemyBallistaBase {
 public:
  ProjectileType projectileType = ProjectileType::Steel;
  std::vector<float> DelayAfterStartShooting = std::vector<float>(5);  // before its first shot, by upgrade
  FIELDS(Enemy_Island_Cannon, EnemyBallistaBase, projectileType, DelayAfterStartShooting)

  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void WeaponDestroyed() override;
  virtual void LoadProjectileToCatapult();
  void GetProjectileData(float& mass, float& scale) override;
  void Shoot() override;
  void FreeLoadedCatapult() override { Drop(projectile); }
  void OnCharacterUnFrozen() override;

  void OnFrame() override;

 protected:
  bool CheckSpoonRotation() const { return IsLauncherAtAim(); }
  void SetCharacterAnimationTime();
  Routine ShootDelay();
  void FireShell(Vector2 direction);

  Ref<Projectile::BaseProjectile> projectile;
  bool delayStarted = false;  // for this shell
  double canShootTime = 0;

 private:
  static constexpr float barrelMass = 25;
};

}  // namespace Logic::Weapon::Ballista
