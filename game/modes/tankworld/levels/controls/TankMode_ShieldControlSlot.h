#pragma once
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"

// The button of the tank's shield. Layered shields are always up, and take no tap.
class TankMode_ShieldControlSlot : public LevelScene_ShieldControlSlot {
  FIELDS(TankMode_ShieldControlSlot, LevelScene_ShieldControlSlot)

 public:
  void ActivateShield() override;
};
