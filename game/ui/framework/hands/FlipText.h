#pragma once
#include "game/ui/framework/hands/HandLayout.h"
#include "runtime/canvas/graphics/Text.h"

// Moves its object's lettering to the other side of its box in the right-hand layout.
class FlipText : public Component {
 public:
  FIELDS(FlipText, Component)

  void OnCreated() override {
    if (!IsRightHandLayout()) return;
    TextStyle& style = Get<Text>()->style;
    bool wasMiddleLeft = style.align == TextAlign::Left && style.anchor == TextAnchor::Middle;
    style.align = wasMiddleLeft ? TextAlign::Right : TextAlign::Left;
    style.anchor = TextAnchor::Middle;
  }
};
