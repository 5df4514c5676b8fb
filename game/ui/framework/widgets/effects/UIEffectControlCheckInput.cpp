#include "game/ui/framework/widgets/effects/UIEffectControlCheckInput.h"

#include "game/ui/framework/widgets/PressOutside.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/object/SceneObject.h"

void UIEffectControlCheckInput::OnStart() {
  if (!GetAbove<Raycaster>() || !effectControl || !panelToCheck) SetEnabled(false);
}

void UIEffectControlCheckInput::OnFrame() {
  bool standsShown = !effectControl->EffectIsOver() && !effectControl->EffectPreforming();
  if ((standsShown || !effectControl->WaitForEffect()) && IsPressedOutside(*panelToCheck)) effectControl->StopEffects();
}
