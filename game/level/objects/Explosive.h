#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Additional {

// A charge that a unit carries.
// Least form: knows its side, and whether it has gone off; there is no blast yet.
class Explosive : public Component {
 public:
  float maxDamageMultiplier = 1;
  FIELDS(Explosive, Component, maxDamageMultiplier)

  void InitExplosive(Ref<Weapon::WeaponGeneric> weapon, GameSide side) { parentWeapon = weapon, gameSide = side; }
  void ResetExplosion() { isExploded = false; }
  void Explode(bool /*isTowerTouched*/, float /*maxDamageMultiplier*/, float /*maxDamageRadius*/) { isExploded = true; }
  void Freeze(float time) { frozenUntil = Time::game + time; }
  bool IsFrozen() const { return Time::game < frozenUntil; }
  bool IsExploded() const { return isExploded; }

 private:
  Ref<Weapon::WeaponGeneric> parentWeapon;
  GameSide gameSide = GameSide::None;
  bool isExploded = false;
  double frozenUntil = 0;
};

}  // namespace Logic::Additional
