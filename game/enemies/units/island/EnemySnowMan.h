#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A snowman that shoots without a crew, and is blinded in its place.
// Least form: it knows whether it is blind.
class EnemySnowMan : public SimpleWeaponGeneric {
  FIELDS(EnemySnowMan, SimpleWeaponGeneric)

 public:
  bool IsBlinding = false;

  void BeginBlind() { IsBlinding = true; }
  void StopBlind() { IsBlinding = false; }
};

}  // namespace Logic::Weapon
