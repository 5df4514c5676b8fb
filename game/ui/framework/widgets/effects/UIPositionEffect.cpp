/*
 * Puts a panel on its start marker, then moves it to the end marker and back. The markers are read
 * anew at each start, so one that has been moved counts from the next motion.
 */
#include "game/ui/framework/widgets/effects/UIEffect.h"
#include "runtime/object/Transform.h"

// Slides a panel from one marker to another.
class UIPositionEffect : public UIEffect {
 public:
  Ref<Transform> panelRect, startPoint, endPoint;
  FIELDS(UIPositionEffect, UIEffect, panelRect, startPoint, endPoint)

  void InitializeEffect() override;
  void StartEffect() override;
  void RevertEffect() override;
};

void UIPositionEffect::InitializeEffect() { panelRect->SetPosition(startPoint->Position()); }
void UIPositionEffect::StartEffect() { Run(MoveTo(panelRect, endPoint->Position(), effectDuration)); }
void UIPositionEffect::RevertEffect() { Run(MoveTo(panelRect, startPoint->Position(), effectDuration)); }
