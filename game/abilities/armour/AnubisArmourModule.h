#pragma once
#include "game/abilities/armour/ArmourModuleBase.h"

// Its wearer and his weapon take less damage, and he earns less.
class AnubisArmourModule : public ArmourModuleBase {
 public:
  float anubisDamageMultiplier = 1;  // of the hits that they take
  FIELDS(AnubisArmourModule, ArmourModuleBase, anubisDamageMultiplier)

  // What is left of some gold: less while the player's first character wears it.
  static int GoldForPlayer(int gold);
};
