#pragma once
#include "game/level/controllers/LevelShieldControll.h"

// Least form: it has no shield yet.
class TankModeShieldControl : public Logic::Global::LevelShieldControll {
  FIELDS(TankModeShieldControl, LevelShieldControll)

 public:
  void PrepareShields(Ref<WeaponController>) override {}
};
