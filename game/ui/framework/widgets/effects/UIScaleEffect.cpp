/*
 * Sets a panel to its starting scale, then tweens it to endScale and back, each motion replacing
 * the last.
 */
#include "game/ui/framework/widgets/effects/UIScaleEffect.h"

#include "runtime/object/Transform.h"

void UIScaleEffect::InitializeEffect() { panelTransform->SetLocalScale(Vector3(startScale)); }
void UIScaleEffect::StartEffect() { Run(ScaleTo(panelTransform, Vector3(endScale), effectDuration)); }
void UIScaleEffect::RevertEffect() { Run(ScaleTo(panelTransform, Vector3(startScale), effectDuration)); }
