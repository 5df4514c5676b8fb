#pragma once
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

namespace Logic::Weapon::Catapult {

// Its projectile is conjured up on the spoon, and may be thrown when it has grown for a second.
class Enemy_island_freezeCatapult : public EnemyCatapultBase {
 public:
  Ref<SceneObject> helm;  // its FixedJoint holds it while the unit is frozen
  float finalProjectileScaleFactor = 2;
  FIELDS(Enemy_island_freezeCatapult, EnemyCatapultBase, helm, finalProjectileScaleFactor)

  void SpawnWeapon() override;
  void LoadProjectileToCatapult(int spoonIndex) override;
  void GetNextAIAimDistance(int spoonIndex) override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }
  void OnPartFrozen(WeaponPart&) override { LockHelm(true); }
  void OnPartUnFrozen(WeaponPart&) override { LockHelm(false); }

  void SetSpoonRotation(int spoonIndex) { AimSpoonFromRest(spoonIndex); }
  void SetCharacterAnimationTime(int spoonIndex);
  bool CheckSpoonRotation(int spoonIndex) const { return HasSpoonSunk(spoonIndex); }

  void OnFrame() override;

 private:
  Routine FreezePowerIncrease(int spoonIndex);
  void LockHelm(bool locked);

  bool projectileIsReady = false;
};

}  // namespace Logic::Weapon::Catapult
