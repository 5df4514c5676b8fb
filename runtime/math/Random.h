#pragma once
#include <cstdint>

#include "runtime/math/Vector.h"

// A source of chance. The game draws from one shared source, which a test can seed; what must repeat on its own has a
// source of its own.
class Random {
 public:
  explicit Random(uint64_t seed = 1) { Seed(seed); }
  static Random& Shared();

  void Seed(uint64_t seed);
  // 0 to 1, both included.
  float Value();
  // Both ends included, in either order.
  float Range(float from, float to) { return from + (to - from) * Value(); }
  // The second bound is left out, also when it is the smaller one; equal bounds give that value.
  int Range(int from, int to);
  bool Chance(float share) { return Value() < share; }
  Vector2 InsideUnitCircle();

 private:
  uint32_t Next();
  uint64_t state = 0;
};
