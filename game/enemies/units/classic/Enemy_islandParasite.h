#pragma once
#include "game/enemies/framework/classic/EnemyBallistaBase.h"

namespace Logic::Weapon::Ballista {

// A small gun that hangs from an island, mostly another unit's, and fires volleys.
class Enemy_islandParasite : public EnemyBallistaBase {
 public:
  Ref<SceneObject> shootEffect;                                        // shown during a volley
  Ref<SceneObject> anchor;                                             // what it hangs from
  std::vector<float> DelayAfterStartShooting = std::vector<float>(5);  // before its first volley, by upgrade
  int maxQueueBullet = 3;
  FIELDS(Enemy_islandParasite, EnemyBallistaBase, shootEffect, anchor, DelayAfterStartShooting, maxQueueBullet)

  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void GetProjectileData(float& mass, float& scale) override;
  void OnPartFrozen(WeaponPart& part) override;
  void FreeLoadedCatapult() override { Drop(projectile); }
  void WeaponDestroyed() override;

  void OnFrame() override;

 private:
  void LoadProjectileToCatapult();
  bool CheckSpoonRotation() const { return IsLauncherAtAim(); }
  void SetCharacterAnimationTime();
  Routine ShootDelay();
  void FireBullet();
  void HoldGun(bool held);

  Ref<Projectile::BaseProjectile> projectile;
  RoutineHandle volley;
  double canShootTime = 0;
  bool isCharacterVictoryAnimPlay = false;
};

}  // namespace Logic::Weapon::Ballista
