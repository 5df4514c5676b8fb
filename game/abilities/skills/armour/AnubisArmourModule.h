#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Its wearer hits harder and earns less.
// Least form: what it costs in gold.
class AnubisArmourModule : public ArmourModuleBase {
 public:
  float anubisDamageMultiplier = 1;  // of the hits on its wearer's weapon
  FIELDS(AnubisArmourModule, ArmourModuleBase, anubisDamageMultiplier)

 public:
  // What is left of some gold: less while the player's first character wears it.
  static int GoldForPlayer(int gold);
};
