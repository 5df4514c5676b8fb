/*
 * Gives the rectangle the best or least length its content wishes, or nothing when free.
 */
#include "runtime/canvas/layout/SizeFitter.h"

std::vector<Layout::Placing> SizeFitter::Arrange(Axis axis) {
  Fit fit = axis == Axis::Across ? across : down;
  if (fit == Fit::Free) return {};
  LengthWish wish = WishOf(rect, axis);
  return {{rect, std::nullopt, fit == Fit::Best ? wish.best : wish.least}};
}
