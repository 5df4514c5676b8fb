#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"

namespace Logic::Shield {

// The dome of energy over the player's tower.
// Least form: only its name; its base is to be FrozenShield.
class EnergeticTowerShield : public ShieldBase {
  FIELDS(EnergeticTowerShield, ShieldBase)

 protected:
  bool PlaysSharedHitSound() const override { return false; }
  bool HasGeneratorEffects() const override { return true; }
};

}  // namespace Logic::Shield
