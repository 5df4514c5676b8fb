#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class RectTransform;

// Slides in to count a card of the secret level.
// Least form: where the card is to land, and how long the panel moves.
class UISecretLevelCardPanel : public UIWindowManager::Windows::AWindowBase {
 public:
  float durationMove = 0.25f;
  Ref<RectTransform> targetCard;
  FIELDS(UISecretLevelCardPanel, AWindowBase, durationMove, targetCard)
};
