#pragma once
#include "game/enemies/framework/classic/ClassicEnemy.h"
#include "game/enemies/units/volleys/RotateCatapultBase.h"

namespace Logic::Weapon::Rotate {

// An enemy's wheel of spoons: it recharges, loads them all, and turns once. The clip of the turn calls ShootStep for
// each spoon and WeaponShooted at its end.
class EnemyRotateBase : public RotateCatapultBase, public ClassicEnemy {
 public:
  Ref<WeaponPart> rotateVal;  // the shaft
  FIELDS(EnemyRotateBase, RotateCatapultBase, rotateVal)

  float ShootRechargeTime = 0;
  bool IsRecharged = false, ProjectilesLoaded = false, ShootingStarted = false;

  void SpawnWeapon() override;
  void StartWeaponAI() override;
  virtual void ShootStep(int spoonIndex);
  virtual void WeaponShooted();
  OPERATIONS(RotateCatapultBase, ShootStep, WeaponShooted)

  void OnFrame() override;

 protected:
  virtual bool IsCrewDancing() const = 0;
  virtual Ref<Projectile::BaseProjectile> BorrowProjectile() = 0;
  virtual void StartShooting() = 0;

  WeaponGeneric& Unit() override { return *this; }
  virtual void LoadProjectiles();
  bool CanThrow(int spoonIndex) const;
  void BeginTurn();
  void SetCrewPulling();

 private:
  void GetNextShootRechargeTime();
  Routine WeaponRechareProcess();
  bool IsBlocked() const;
  void DrawShootForce();

  Vector2 shootForce;  // of all throws of this turn
};

}  // namespace Logic::Weapon::Rotate
