#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "runtime/time/Tween.h"

namespace Logic::Towers::Weapon {

// An ally who has one thing to throw, and waits for it to come back.
class TowerAllyWeaponTrajectoryThrower : public TowerAllyWeaponThrower {
 public:
  Ref<SceneObject> thingForThrow;  // carries an AllyProjectile
  Ref<Transform> startThingThrowPoint;
  FIELDS(TowerAllyWeaponTrajectoryThrower, TowerAllyWeaponThrower, thingForThrow, startThingThrowPoint)

  void OnThingPathMovingUpdate(Tween tween);
  virtual void OnProjectileCompletedPath();

 protected:
  void Shoot() override;
};

}  // namespace Logic::Towers::Weapon
