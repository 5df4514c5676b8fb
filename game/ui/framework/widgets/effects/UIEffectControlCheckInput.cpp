/*
 * Watches for presses each frame and has the UIEffectControl play its effects back when one lands
 * outside the panel.
 */
#include "game/ui/framework/widgets/PressOutside.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// Closes a shown panel when the player taps beside it.
class UIEffectControlCheckInput : public Component {
 public:
  Ref<UIEffectControl> effectControl;
  Ref<SceneObject> panelToCheck;
  FIELDS(UIEffectControlCheckInput, Component, effectControl, panelToCheck)

  void OnStart() override;
  void OnFrame() override;
};

void UIEffectControlCheckInput::OnStart() {
  // Switches itself off when something is missing, since OnFrame uses both references unchecked.
  if (!GetAbove<Raycaster>() || !effectControl || !panelToCheck) SetEnabled(false);
}

void UIEffectControlCheckInput::OnFrame() {
  bool standsShown = !effectControl->EffectIsOver() && !effectControl->EffectPreforming();
  // Without waitForEffect, a press during the showing motion turns it back at once.
  if ((standsShown || !effectControl->WaitForEffect()) && IsPressedOutside(*panelToCheck)) effectControl->StopEffects();
}
