#include "game/modes/tankworld/levels/controls/TankMode_ShieldControlSlot.h"

#include "game/abilities/skills/shields/ShieldType.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/levels/controls/TankModeShieldControl.h"

void TankMode_ShieldControlSlot::ActivateShield() {
  using enum ShieldType;
  Ref<TankModeShieldData> data = TankModeShieldControl::ChosenShield();
  if (!data || !control) return;
  if (data->shieldType == TankMode_ShieldBlue_Layered || data->shieldType == TankMode_ShieldRed_Layered) return;
  TryRaise("TM_Button_ActiveShield");
}
