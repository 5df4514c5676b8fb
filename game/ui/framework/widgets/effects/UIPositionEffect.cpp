#include "game/ui/framework/widgets/effects/UIPositionEffect.h"

#include "runtime/object/Transform.h"

void UIPositionEffect::InitializeEffect() { panelRect->SetPosition(startPoint->Position()); }
void UIPositionEffect::StartEffect() { Run(MoveTo(panelRect, endPoint->Position(), effectDuration)); }
void UIPositionEffect::RevertEffect() { Run(MoveTo(panelRect, startPoint->Position(), effectDuration)); }
