#pragma once
#include "game/combat/controller/WeaponController.h"

namespace Logic::Towers {
class Tower;
}

// The player's weapon in a level, on the tower that it brings along. Its end is the level's.
class PlayerWeaponController : public WeaponController {
 public:
  Ref<Transform> towerSpawnPoint;
  FIELDS(PlayerWeaponController, WeaponController, towerSpawnPoint)

  void SetAsRespawned() { isRespawned = true; }  // after a continue
  void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                        Ref<Logic::Global::LevelProjectileControll> projectileControl) override;
  void SpawnWeapon(Vector2 spawnPoint) override;
  void WeaponDestroyed() override;
  void TowerDestroyed() { weapon->WeaponDestroyed(); }
  Ref<Logic::Towers::Tower> GetPlayerTower() const { return weaponTower; }

 private:
  void SpawnTower();

  Ref<Logic::Towers::Tower> weaponTower;
  bool isRespawned = false;
};
