#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Towers {

// A weapon with its crew, mounted on the player's tower.
// Least form: what a hit calls, still abstract.
class TowerWeapon : public Component {
  FIELDS(TowerWeapon, Component)

 public:
  ::GameSide GameSide = ::GameSide::Player1;

  virtual bool IsKilled() const = 0;
  virtual void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) = 0;
};

}  // namespace Logic::Towers
