#include "game/modes/tankworld/levels/controls/TankMode_ShieldControlSlot.h"

#include "game/abilities/skills/shields/ShieldType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/levels/controls/TankModeShieldControl.h"
#include "runtime/canvas/graphics/Image.h"

void TankMode_ShieldControlSlot::ActivateShield() {
  using enum ShieldType;
  Ref<TankModeShieldData> data = TankModeShieldControl::ChosenShield();
  if (!data || !control) return;
  if (data->shieldType == TankMode_ShieldBlue_Layered || data->shieldType == TankMode_ShieldRed_Layered) return;

  bool isReady = !isActive && control->IsCanActivateShield();
  SoundsManager::PlaySound(isReady ? "TM_Button_ActiveShield" : "Click");
  if (!isReady) return;
  isActive = true;
  fillImage->SetEnabled(true);
  fillImage->fill = 1;
  control->ActivatePlayerShield();
  useTimer = StartRoutine(UseTimer());
}
