#pragma once
#include "game/enemies/framework/BatteringRamBase.h"

namespace Logic::Weapon::Ram {

// Least form: how it and a ground defence wear each other, without its run-up.
class ForsageBase : public BatteringRamBase {
 public:
  float GroundDefenceDamageMultiplier = 1, SelfGroundDefenceDamageMultiplier = 1;
  FIELDS(ForsageBase, BatteringRamBase, GroundDefenceDamageMultiplier, SelfGroundDefenceDamageMultiplier)
};

}  // namespace Logic::Weapon::Ram
