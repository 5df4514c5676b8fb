#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Global {
class LevelProjectileControll;
}

// Least form: hears what its slot holds; it shows nothing yet.
class LevelScene_ProjectileControlSlot : public Component {
  FIELDS(LevelScene_ProjectileControlSlot, Component)

 public:
  void InitSlot(Ref<Logic::Global::LevelProjectileControll> /*projectileLogic*/) {}
  void SetSelection(bool /*isSelected*/) {}
  void ChangeProjectileInSlot(ProjectileType /*type*/, float /*rechargeTime*/) {}
  void UseProjectile() {}
  void ResetProjectileCount() {}
};
