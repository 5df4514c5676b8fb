/*
 * Declares an effect that scales a panel between two sizes; by default it ends at its natural
 * size.
 */
#pragma once
#include "game/ui/framework/widgets/effects/UIEffect.h"

// Lets a panel grow.
class UIScaleEffect : public UIEffect {
 public:
  Ref<Transform> panelTransform;
  Vector2 startScale, endScale{1, 1};
  FIELDS(UIScaleEffect, UIEffect, panelTransform, startScale, endScale)

  void InitializeEffect() override;
  void StartEffect() override;
  void RevertEffect() override;
};
