#pragma once
#include "game/ui/framework/widgets/effects/UIEffect.h"

// Slides a panel from one marker to another.
class UIPositionEffect : public UIEffect {
 public:
  Ref<Transform> panelRect, startPoint, endPoint;
  FIELDS(UIPositionEffect, UIEffect, panelRect, startPoint, endPoint)

  void InitializeEffect() override;
  void StartEffect() override;
  void RevertEffect() override;
};
