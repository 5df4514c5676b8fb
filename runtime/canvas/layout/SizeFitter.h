#pragma once
#include "runtime/canvas/layout/Layout.h"

ENUM(Fit, Free, Least, Best)

// Makes its own rectangle as large as its content wishes.
class SizeFitter : public Layout {
 public:
  Fit across = Fit::Best, down = Fit::Best;
  FIELDS(SizeFitter, Layout, across, down)

 protected:
  std::vector<Placing> Arrange(Axis axis) override;
  bool SizesItself() const override { return true; }
};
