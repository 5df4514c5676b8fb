#pragma once
#include "runtime/canvas/layout/LayoutGroup.h"

// Sets its children like words: each at its own size, and on a new line when the last one is full.
class FlowLayout : public LayoutGroup {
 public:
  Vector2 spacing;
  FIELDS(FlowLayout, LayoutGroup, spacing)

  LengthWish Wish(Axis) const override { return {}; }

 protected:
  std::vector<Placing> Arrange(Axis axis) override;
};
