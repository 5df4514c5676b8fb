#pragma once
#include "game/core/GameSide.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Towers {

// A weapon with its crew, mounted on the player's tower.
// Least form: what a hit calls, still abstract.
class TowerWeapon : public Component {
 public:
  ProjectileType projectileType = ProjectileType::Stone;
  FIELDS(TowerWeapon, Component, projectileType)

  ::GameSide GameSide = ::GameSide::Player1;

  virtual bool IsKilled() const = 0;
  virtual void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) = 0;
};

}  // namespace Logic::Towers
