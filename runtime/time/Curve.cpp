#include "runtime/time/Curve.h"

#include <algorithm>

float Curve::At(float time) const {
  if (keys.empty()) return 0;
  auto next =
      std::upper_bound(keys.begin(), keys.end(), time, [](float wanted, const Key& key) { return wanted < key.time; });
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const Key &a = *(next - 1), &b = *next;

  float length = b.time - a.time, rise = b.value - a.value;
  float out = a.out == Straight ? rise : a.out * length;
  float in = b.in == Straight ? rise : b.in * length;
  return Curved(a.value, b.value, out, in, (time - a.time) / length);
}
