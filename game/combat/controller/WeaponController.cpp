#include "game/combat/controller/WeaponController.h"

#include "game/level/LevelLogic.h"

void WeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                        Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  if (!weapon) weapon = GetBelow<Logic::Weapon::WeaponGeneric>();
  weapon->InitializeWeapon(projectileControl, *this);
  CurrentLevelLogic = levelLogic;
  object.SetActive(false);
}

void WeaponController::SpawnWeapon(Vector2 spawnPoint) {
  transform.SetPosition(spawnPoint);
  object.SetActive(true);
  EnableWeapon();
}

void WeaponController::WeaponDestroyed() { DisableWeapon(); }

Routine WeaponController::DelayWeaponEnabling(float time) {
  DisableWeapon();
  co_await Seconds(time);
  EnableWeapon();
}
