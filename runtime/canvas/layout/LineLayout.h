#pragma once
#include "runtime/canvas/layout/LayoutGroup.h"

// One beside the other, or one below the other.
class LineLayout : public LayoutGroup {
 public:
  float spacing = 0;
  // Whether it sets the children's sizes, or only places them.
  bool setsWidth = false, setsHeight = false;
  // Whether children share what space is left, even if they don't ask for it.
  bool spreadsAcross = false, spreadsDown = false;
  bool reversed = false;
  FIELDS(LineLayout, LayoutGroup, spacing, setsWidth, setsHeight, spreadsAcross, spreadsDown, reversed)

  LengthWish Wish(Axis axis) const override;

 protected:
  virtual Axis Along() const = 0;
  std::vector<Placing> Arrange(Axis axis) override;

 private:
  struct Member {
    RectTransform* element;
    LengthWish wish;
  };
  bool Sets(Axis axis) const { return axis == Axis::Across ? setsWidth : setsHeight; }
  std::vector<Member> Members(Axis axis) const;
  LengthWish Sum(const std::vector<Member>& members, Axis axis) const;
  std::vector<Placing> ArrangeAlong(Axis axis) const;
  std::vector<Placing> ArrangeBeside(Axis axis) const;
};

class RowLayout : public LineLayout {
 public:
  FIELDS(RowLayout, LineLayout)
 protected:
  Axis Along() const override { return Axis::Across; }
};

class ColumnLayout : public LineLayout {
 public:
  FIELDS(ColumnLayout, LineLayout)
 protected:
  Axis Along() const override { return Axis::Down; }
};
