#pragma once
#include "runtime/canvas/RectTransform.h"

// Lets an element that is turned by a quarter fill its parent.
class RectWidthAsHeightSetter : public Component {
 public:
  FIELDS(RectWidthAsHeightSetter, Component)

  void OnLateFrame() override {
    RectTransform &target = RectTransform::Of(transform), &source = RectTransform::Of(*transform.Parent());
    target.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    target.SetPlace({});
    target.SetSizeBeyondAnchors({source.Height(), source.Width()});
  }
};
