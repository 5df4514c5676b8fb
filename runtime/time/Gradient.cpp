#include "runtime/time/Gradient.h"

#include <algorithm>

Color Gradient::At(float place) const {
  if (keys.empty()) return Color::White;
  auto next = std::upper_bound(keys.begin(), keys.end(), place,
                               [](float wanted, const Key& key) { return wanted < key.place; });
  if (next == keys.begin()) return keys.front().color;
  if (next == keys.end()) return keys.back().color;
  const Key &a = *(next - 1), &b = *next;
  return Lerp(a.color, b.color, (place - a.place) / (b.place - a.place));
}
