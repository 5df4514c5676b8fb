#pragma once
#include "runtime/canvas/RectTransform.h"

// How long an element would like to be along one axis. Negative numbers mean: no wish.
struct LengthWish {
  float least = -1;
  float best = -1;
  float share = -1;  // of the space that is left over
};

// Tells layouts what an element needs: texts, images and layout groups do by themselves.
class ILayoutElement {
 public:
  virtual ~ILayoutElement() = default;
  virtual LengthWish Wish(Axis axis) const = 0;
  // The wishes of the highest priority count.
  virtual int WishPriority() const { return 0; }
};
INTERFACE(ILayoutElement)

// Wishes given by content.
class LayoutElement : public Component, public ILayoutElement {
 public:
  Vector2 least{-1, -1}, best{-1, -1}, share{-1, -1};
  bool ignoresLayout = false;
  FIELDS(LayoutElement, Component, least, best, share, ignoresLayout)

  LengthWish Wish(Axis axis) const override;
  int WishPriority() const override { return 1; }
};
