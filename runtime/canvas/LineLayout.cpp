/*
 * Lines elements up along one axis and places each by itself on the other. WishOfChild says what
 * one child needs, Wish joins these for the whole line, and Arrange shares out the space there is
 * by the same wishes.
 */
#include "runtime/canvas/LineLayout.h"

namespace {
float LengthOf(const RectTransform& element, Axis axis) { return axis == Axis::Across ? element.Width() : element.Height(); }
}  // namespace

// A length that the layout does not set is taken as it is, so it can't shrink. Spreading still
// gives such a child a share: its slot grows, while its own length stays.
LengthWish LineLayout::WishOfChild(const RectTransform& child, Axis axis) const {
  LengthWish wish;
  if (axis == Axis::Across ? setsWidth : setsHeight) wish = WishOf(child, axis);
  else wish.least = wish.best = LengthOf(child, axis), wish.share = 0;
  if (axis == Axis::Across ? spreadsAcross : spreadsDown) wish.share = std::max(wish.share, 1.0f);
  return wish;
}

// Along the line the wishes add up; beside it the largest counts. Three children of 100 with a
// spacing of 10 wish for 320, plus the padding.
LengthWish LineLayout::Wish(Axis axis) const {
  LengthWish sum{0, 0, 0};
  std::vector<RectTransform*> elements = Elements();
  for (const RectTransform* child : elements) {
    LengthWish wish = WishOfChild(*child, axis);
    if (axis == Along()) {
      sum = {sum.least + wish.least, sum.best + wish.best, sum.share + wish.share};
    } else {
      sum = {std::max(sum.least, wish.least), std::max(sum.best, wish.best), std::max(sum.share, wish.share)};
    }
  }
  float fixed = Around(axis);
  // Without elements the size less one would wrap round to a huge number.
  if (axis == Along() && !elements.empty()) fixed += spacing * static_cast<float>(elements.size() - 1);
  return {sum.least + fixed, sum.best + fixed, sum.share};
}

std::vector<Layout::Placing> LineLayout::Arrange(Axis axis) { return axis == Along() ? ArrangeAlong(axis) : ArrangeBeside(axis); }

std::vector<Layout::Placing> LineLayout::ArrangeAlong(Axis axis) const {
  std::vector<RectTransform*> elements = Elements();
  if (reversed) std::reverse(elements.begin(), elements.end());
  LengthWish all = Wish(axis);
  // The full length, padding included, because the wish it is compared with holds padding and
  // spacing too.
  float space = LengthOf(rect, axis), align = ShareOf(alignment, axis);
  // Short of space they shrink towards their least lengths together; what is left over goes to those that ask for it.
  float ease = InverseLerp(all.least, all.best, space);
  // Best lengths of 100 and 50 in a space of 200 leave 50. If the first alone asks for a share, it
  // gets 150; if none asks, the line starts 25 further on when centred.
  float extra = std::max(space - all.best, 0.0f);
  float at = Before(axis) + (all.share > 0 ? 0 : extra * align);

  std::vector<Placing> placings;
  for (RectTransform* child : elements) {
    LengthWish wish = WishOfChild(*child, axis);
    float slot = Lerp(wish.least, wish.best, ease) + (all.share > 0 ? extra * wish.share / all.share : 0);
    // A child that keeps its own length is aligned within its slot.
    float length = (axis == Axis::Across ? setsWidth : setsHeight) ? slot : LengthOf(*child, axis);
    placings.push_back({*child, at + (slot - length) * align, length});
    at += slot + spacing;
  }
  return placings;
}

std::vector<Layout::Placing> LineLayout::ArrangeBeside(Axis axis) const {
  float space = LengthOf(rect, axis) - Around(axis);
  std::vector<Placing> placings;
  for (RectTransform* child : Elements()) {
    LengthWish wish = WishOfChild(*child, axis);
    float length = LengthOf(*child, axis);
    // A child that asks for a share fills the space, others stop at their best length. The least
    // length holds even where it is more than the space.
    if (axis == Axis::Across ? setsWidth : setsHeight)
      length = std::max(wish.least, wish.share > 0 ? space : std::min(wish.best, space));
    placings.push_back({*child, Before(axis) + (space - length) * ShareOf(alignment, axis), length});
  }
  return placings;
}
