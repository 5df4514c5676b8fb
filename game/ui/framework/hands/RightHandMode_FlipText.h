#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/ui/framework/hands/HandLayout.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::RightHandedMode {

// Swaps left and right of a pooled lettering for as long as it is out in the right-hand layout.
class RightHandMode_FlipText : public Component, public IPoolable {
 public:
  Ref<Text> target;  // none: its own
  FIELDS(RightHandMode_FlipText, Component, target)

  void OnCreated() override {
    if (!target) target = Get<Text>();
    initialTextAnchor = target->style.align;
  }

  void InitOnGotFromPool() override {
    TextStyle& style = target->style;
    if (IsRightHandLayout() && style.anchor == TextAnchor::Middle && style.align != TextAlign::Center)
      style.align = style.align == TextAlign::Left ? TextAlign::Right : TextAlign::Left;
    Got();
  }

  void DisposeOnReturnedToPool() override {
    target->style.align = initialTextAnchor;
    Returned();
  }

 private:
  TextAlign initialTextAnchor = TextAlign::Center;
};

}  // namespace UI::RightHandedMode
