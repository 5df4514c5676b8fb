#pragma once
#include "game/combat/controller/WeaponController.h"
#include "game/enemies/framework/IEnemyWeapon.h"

class BoxCollider;
class CapsuleCollider;

// Brings an enemy into the level and back to its pool. An inactive one is free.
class EnemyWeaponController : public WeaponController {
 public:
  Ref<BoxCollider> detendCollider;  // the ground of its island
  float minTimeShootDelay = 1, maxTimeShootDelay = 4;
  FIELDS(EnemyWeaponController, WeaponController, detendCollider, minTimeShootDelay, maxTimeShootDelay)

  void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                        Ref<Logic::Global::LevelProjectileControll> projectileControl) override;
  void SpawnWeapon(Vector2 spawnPoint) override;
  void WeaponDestroyed() override;
  void ReturnWeaponToPool();  // at once

  void SetWeaponName(const std::string& name) { Enemy().SetCatapultName(name); }
  const std::string& GetWeaponName() const { return Enemy().CatapultName(); }
  void SetWeaponUpgrade(int upgrade) { Enemy().SetCatapultUpgrade(upgrade); }
  int GetCachedWeaponUpgrade() const { return Enemy().CatapultUpgrade(); }
  void SetWeaponShootCooldown() { Enemy().SetWeaponCooldown(minTimeShootDelay, maxTimeShootDelay); }
  void SetWeaponStupidChance(bool isStupid) { Enemy().SetWeaponStupidChance(isStupid); }
  Ref<SceneObject> Island() const;

  Ref<CapsuleCollider> colliderForSpawnCheck;  // its own: the room that it takes

 private:
  IEnemyWeapon& Enemy() const { return dynamic_cast<IEnemyWeapon&>(*weapon); }
  Routine ReturnToWeaponPool(bool immediate);
  void RaiseKilled();
};
