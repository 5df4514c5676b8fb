/*
 * Holds what layout groups share: which children take part, the margins and the alignment.
 * Subclasses take Around off their rectangle to find the space for children.
 */
#pragma once
#include "runtime/canvas/layout/Alignment.h"
#include "runtime/canvas/layout/Layout.h"
#include "runtime/canvas/layout/Margins.h"

// Lays out the active children of its object.
class LayoutGroup : public Layout, public ILayoutElement {
 public:
  Margins margins;
  Alignment alignment = Alignment::UpperLeft;
  FIELDS(LayoutGroup, Layout, margins, alignment)

 protected:
  std::vector<RectTransform*> Elements() const;
  // Left or upper, as placings start from those edges.
  float Before(Axis axis) const { return axis == Axis::Across ? margins.left : margins.top; }
  float Around(Axis axis) const {
    return axis == Axis::Across ? margins.left + margins.right : margins.top + margins.bottom;
  }
};
