#include "runtime/time/Curve.h"

#include <algorithm>

#include "runtime/time/Gradient.h"

float Curve::At(float time) const {
  if (keys.empty()) return 0;
  auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float wanted, const Key& key) { return wanted < key.time; });
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const Key &a = *(next - 1), &b = *next;

  float length = b.time - a.time, rise = b.value - a.value;
  float out = a.out == Straight ? rise : a.out * length;
  float in = b.in == Straight ? rise : b.in * length;
  float share = (time - a.time) / length;
  float square = share * share, cube = square * share;
  return a.value + rise * (3 * square - 2 * cube) + out * (cube - 2 * square + share) + in * (cube - square);
}

Color Gradient::At(float place) const {
  if (keys.empty()) return Color::White;
  auto next = std::upper_bound(keys.begin(), keys.end(), place, [](float wanted, const Key& key) { return wanted < key.place; });
  if (next == keys.begin()) return keys.front().color;
  if (next == keys.end()) return keys.back().color;
  const Key &a = *(next - 1), &b = *next;
  return Lerp(a.color, b.color, (place - a.place) / (b.place - a.place));
}
