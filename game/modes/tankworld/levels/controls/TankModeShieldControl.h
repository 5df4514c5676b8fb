#pragma once
#include "game/level/controllers/LevelShieldControll.h"

class TankModeShieldData;

// Gives each new tank the shield that is chosen in the garage, and takes it away at the end of the game.
class TankModeShieldControl : public Logic::Global::LevelShieldControll {
  FIELDS(TankModeShieldControl, LevelShieldControll)

 public:
  static Ref<TankModeShieldData> ChosenShield();  // may be none

  void PrepareShields(Ref<WeaponController> currentPlayer) override;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void ShowSlot(bool shown);
  void GameEndedHandler(bool isWin);
};
