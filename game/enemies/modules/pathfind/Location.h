#pragma once
#include <cmath>
#include <cstdint>
#include <functional>

#include "runtime/math/Vector.h"

namespace Logic::Pathfind {

// One cell of a grid, or a size in cells.
struct Location {
  int x = 0, y = 0;

  constexpr Location() = default;
  constexpr Location(int x, int y) : x(x), y(y) {}
  Location(float x, float y) : x(static_cast<int>(std::floor(x))), y(static_cast<int>(std::floor(y))) {}
  // The nearest; a half goes to the even one.
  explicit Location(Vector3 position) : Location(std::nearbyint(position.x), std::nearbyint(position.y)) {}

  Vector3 vector3() const { return {static_cast<float>(x), static_cast<float>(y)}; }
  bool operator==(const Location&) const = default;
  int GetHashCode() const { return static_cast<int>(static_cast<uint32_t>(x) * 597 ^ static_cast<uint32_t>(y) * 1173); }
};

}  // namespace Logic::Pathfind

template <>
struct std::hash<Logic::Pathfind::Location> {
  size_t operator()(Logic::Pathfind::Location cell) const { return static_cast<uint32_t>(cell.GetHashCode()); }
};
