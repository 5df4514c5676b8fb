/*
 * Holds a colour as four floats and tints or blends it channel by channel, alpha included.
 */
#pragma once
#include "runtime/math/Numbers.h"

struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  static const Color White, Black, Clear;
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  Color operator*(const Color& other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
  bool operator==(const Color&) const = default;
};
inline constexpr Color Color::White{1, 1, 1, 1};
inline constexpr Color Color::Black{0, 0, 0, 1};
inline constexpr Color Color::Clear{0, 0, 0, 0};

/* The float Lerp clamps the share, so 1.5 gives the same as 1: exactly the second colour's end. */
inline Color Lerp(const Color& from, const Color& to, float share) {
  return {Lerp(from.r, to.r, share), Lerp(from.g, to.g, share), Lerp(from.b, to.b, share), Lerp(from.a, to.a, share)};
}
