#pragma once
#include "game/combat/damage/IDamageSource.h"

// What is named as the source of damage over time.
class OtherDamageSource : public IDamageSource {
 public:
  enum class Type { DotFire = 0, DotAcid = 1, DotBlackHole = 2 };

  explicit OtherDamageSource(Type type) : type(type) {}
  Type DamageType() const { return type; }

 private:
  Type type;
};
