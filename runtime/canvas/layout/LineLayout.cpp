/*
 * Sets children one after another along one axis and fits each by itself along the other. Members
 * collects the wishes of the children, and Sum folds them into one for the whole group. Wish hands
 * that sum to an outer layout, while ArrangeAlong uses it to divide the space among the same
 * members.
 */
#include "runtime/canvas/layout/LineLayout.h"

namespace {
float LengthOf(const RectTransform& element, Axis axis) { return LengthAlong(element.Size(), axis); }
}  // namespace

std::vector<LineLayout::Member> LineLayout::Members(Axis axis) const {
  std::vector<Member> members;
  for (RectTransform* element : Elements()) {
    float length = LengthOf(*element, axis);
    // A length that isn't set here counts as it is, least and best alike, so it can't be squeezed.
    LengthWish wish = Sets(axis) ? WishOf(*element, axis) : LengthWish{length, length, 0};
    // Spreading gives everyone a share of at least 1, so all take part in the space left over.
    if (axis == Axis::Across ? spreadsAcross : spreadsDown) wish.share = std::max(wish.share, 1.0f);
    members.push_back({element, wish});
  }
  return members;
}

LengthWish LineLayout::Sum(const std::vector<Member>& members, Axis axis) const {
  LengthWish sum{0, 0, 0};
  for (const auto& [element, wish] : members) {
    // Along the line lengths add up; beside it the longest counts.
    if (axis == Along())
      sum = {sum.least + wish.least, sum.best + wish.best, sum.share + wish.share};
    else
      sum = {std::max(sum.least, wish.least), std::max(sum.best, wish.best), std::max(sum.share, wish.share)};
  }
  float fixed = Around(axis);
  // The check for empty matters, as size() is unsigned and 0 - 1 would wrap round.
  if (axis == Along() && !members.empty()) fixed += spacing * static_cast<float>(members.size() - 1);
  return {sum.least + fixed, sum.best + fixed, sum.share};
}

LengthWish LineLayout::Wish(Axis axis) const { return Sum(Members(axis), axis); }

std::vector<Layout::Placing> LineLayout::Arrange(Axis axis) {
  return axis == Along() ? ArrangeAlong(axis) : ArrangeBeside(axis);
}

std::vector<Layout::Placing> LineLayout::ArrangeAlong(Axis axis) const {
  std::vector<Member> members = Members(axis);
  if (reversed) std::reverse(members.begin(), members.end());
  LengthWish all = Sum(members, axis);
  // The whole length, margins included, because Sum has counted margins and gaps too.
  float space = LengthOf(rect, axis), align = ShareOf(alignment, axis);
  // Short of space they shrink towards their least lengths together; what is left over goes to those that ask for it.
  float ease = InverseLerp(all.least, all.best, space);
  float extra = std::max(space - all.best, 0.0f);
  float at = Before(axis) + (all.share > 0 ? 0 : extra * align);

  std::vector<Placing> placings;
  for (const auto& [element, wish] : members) {
    // With 90 left over, shares of 1 and 2 get 30 and 60.
    float slot = Lerp(wish.least, wish.best, ease) + (all.share > 0 ? extra * wish.share / all.share : 0);
    float length = Sets(axis) ? slot : LengthOf(*element, axis);
    // A child that keeps its own length is aligned within its slot.
    placings.push_back({*element, at + (slot - length) * align, length});
    at += slot + spacing;
  }
  return placings;
}

std::vector<Layout::Placing> LineLayout::ArrangeBeside(Axis axis) const {
  float space = LengthOf(rect, axis) - Around(axis);
  std::vector<Placing> placings;
  for (const auto& [element, wish] : Members(axis)) {
    float length = LengthOf(*element, axis);
    // Any share fills the space, otherwise best counts as far as it fits. The least length wins
    // over both, even if the child then sticks out.
    if (Sets(axis)) length = std::max(wish.least, wish.share > 0 ? space : std::min(wish.best, space));
    placings.push_back({*element, Before(axis) + (space - length) * ShareOf(alignment, axis), length});
  }
  return placings;
}
