/*
 * Draws repeatable numbers from a 64-bit state: equal seeds give equal sequences, and floats, ints
 * and points all come from Next.
 */
#include "runtime/math/Random.h"

Random& Random::Shared() {
  static Random shared;
  return shared;
}

void Random::Seed(uint64_t seed) {
  state = seed * 6364136223846793005ull + 1442695040888963407ull;
  Next();
}

// PCG32: small, fast, and the same on every machine.
uint32_t Random::Next() {
  uint64_t old = state;
  state = old * 6364136223846793005ull + 1442695040888963407ull;
  uint32_t mixed = static_cast<uint32_t>(((old >> 18) ^ old) >> 27);
  uint32_t turn = static_cast<uint32_t>(old >> 59);
  // The & 31 keeps the shift below 32 when turn is 0.
  return (mixed >> turn) | (mixed << ((32 - turn) & 31));
}

float Random::Value() { return static_cast<float>(Next() >> 8) / 16777215.0f; }

int Random::Range(int from, int to) {
  if (from == to) return from;
  int64_t width = static_cast<int64_t>(to) - from;
  // Range(5, 2) has width -3 and steps 0 to 2, so it gives 5, 4 or 3.
  int64_t step =
      static_cast<int64_t>(static_cast<uint64_t>(Next()) * static_cast<uint64_t>(width < 0 ? -width : width) >> 32);
  return static_cast<int>(from + (width < 0 ? -step : step));
}

Vector2 Random::InsideUnitCircle() {
  // The root spreads points evenly over the area.
  float length = std::sqrt(Value());
  return Direction(Value() * 360) * length;
}
