/*
 * Makes repeatable heights: x becomes a position on a lattice, the two points around it are hashed
 * with the seed, and their values are blended.
 */
#include "game/modes/tankworld/terrain/noise/NoiseSample.h"

#include <climits>

namespace QuickTerrain2D {

float NoiseSample::evaluate(float x) const {
  return interpolated_uniform_value(x, seed.value, length, offset, smoothnes) * amplitude;
}

NoiseSample NoiseSample::Clone() const {
  NoiseSample clone = *this;
  // The setters clamp again, so a copy's length is at least 0.01, which evaluate divides by.
  clone.SetAmplitude(amplitude);
  clone.SetLength(length);
  clone.SetSmoothnes(smoothnes);
  return clone;
}

// Unsigned, because the products are meant to overflow.
float NoiseSample::uniform_value(int x, int seed) {
  uint32_t k = static_cast<uint32_t>(x) + static_cast<uint32_t>(seed) * 57u;
  k ^= k << 13;
  uint32_t hash = (k * (k * k * 15731u + 789221u) + 1376312589u) & 0x7fffffffu;
  return 1 - static_cast<float>(hash) * 0x1p-30f;
}

float NoiseSample::interpolated_uniform_value(float x, int seed, float scale_factor, float offset, float smootnes) {
  float y = x / scale_factor + offset;
  // Casting NaN or a float beyond int's range is undefined, hence the clamp.
  int point = std::isnan(y) ? 0 : static_cast<int>(std::clamp<double>(y, INT_MIN, INT_MAX));
  // The cast cuts towards zero, so below zero the neighbour lies further down: -2.3 gives points
  // -2 and -3, weight 0.3.
  int neighbour = static_cast<int>(static_cast<int64_t>(point) + (y >= 0 ? 1 : -1));
  return cosine(uniform_value(point, seed), uniform_value(neighbour, seed), std::fabs(y - static_cast<float>(point)),
                smootnes);
}

float NoiseSample::cosine(float a, float b, float w, float smoothnes) {
  return linear(a, b, linear(w, (1 - std::cos(Pi * w)) / 2, smoothnes));
}

}  // namespace QuickTerrain2D
