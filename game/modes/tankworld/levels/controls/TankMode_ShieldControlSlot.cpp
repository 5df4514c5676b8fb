#include "game/abilities/shields/ShieldType.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/levels/controls/TankModeShieldControl.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"

// The button of the tank's shield. Layered shields are always up, and take no tap.
class TankMode_ShieldControlSlot : public LevelScene_ShieldControlSlot {
  FIELDS(TankMode_ShieldControlSlot, LevelScene_ShieldControlSlot)

 public:
  void ActivateShield() override;
};

void TankMode_ShieldControlSlot::ActivateShield() {
  using enum ShieldType;
  Ref<TankModeShieldData> data = TankModeShieldControl::ChosenShield();
  if (!data || !control) return;
  if (data->shieldType == TankMode_ShieldBlue_Layered || data->shieldType == TankMode_ShieldRed_Layered) return;
  TryRaise("TM_Button_ActiveShield");
}
