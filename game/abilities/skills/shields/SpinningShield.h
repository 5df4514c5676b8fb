#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"

namespace Logic::Shield {

// A shield that circles its unit.
// Least form: what a laser calls, still abstract.
class SpinningShield : public ShieldBase {
  FIELDS(SpinningShield, ShieldBase)

 public:
  float shieldRechargeVisibleTime = 0;

  virtual void HideShield() = 0;
  virtual void StartRechargeVisibleState() = 0;
};

}  // namespace Logic::Shield
