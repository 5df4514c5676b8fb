#pragma once
#include "game/enemies/framework/classic/ClassicEnemy.h"
#include "game/enemies/units/volleys/HwachaBase.h"

namespace Logic::Weapon::Hwacha {

// An enemy's rack of arrows. It looks at no target: its angle is drawn from the limits of its hinge.
class EnemyHwachaBase : public HwachaBase, public ClassicEnemy {
 public:
  Ref<SceneObject> ballistaLauncher;  // with a Body, a HingeJoint and a WeaponPart
  FIELDS(EnemyHwachaBase, HwachaBase, ballistaLauncher)

  float ShootRechargeTime = 0;
  float AiAimDistance = noAim;
  bool IsRecharged = false;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override { GetNextShootRechargeTime(true); }
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}

  virtual void LoadProjectileToCatapult(int indexPos);
  void Shoot(int spoonIndex) override;  // the end of every volley

 protected:
  WeaponGeneric& Unit() override { return *this; }
  void GetNextShootRechargeTime(bool fasterStart);
  Routine RechargeWeapon();
  void GetNextAIAimDistance(float defaultAngle, float minAngle, float maxAngle);
  bool IsToMiss() const;
  bool IsCloseAbovePlayer() const;  // from there it misses overhead, from elsewhere short

  float launcherDefaultRotation = 0, minLauncherRotate = 0, maxLauncherRotate = 0;
};

}  // namespace Logic::Weapon::Hwacha
