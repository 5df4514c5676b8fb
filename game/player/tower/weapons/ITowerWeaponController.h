#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Towers {

class TowerWeapon;
class TowerWeaponPart;

// What aims and fires a weapon that is mounted on the tower.
class ITowerWeaponController {
 public:
  virtual ~ITowerWeaponController() = default;
  virtual Ref<TowerWeapon> GetTowerWeapon() const = 0;
  virtual Ref<SceneObject> GetSceneObject() const = 0;
  virtual void InitializeControl(TowerWeapon& towerWeapon) = 0;
  virtual void PrepareNextShoot() = 0;
  virtual void StopShooting() = 0;
  virtual void Kill() = 0;
  virtual void OnPartFrozen(TowerWeaponPart& part, float duration) = 0;
  virtual void Repair() = 0;
};
INTERFACE(ITowerWeaponController)

}  // namespace Logic::Towers
