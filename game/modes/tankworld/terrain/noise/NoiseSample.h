#pragma once
#include "game/modes/tankworld/terrain/noise/Seed.h"

namespace QuickTerrain2D {

// One lattice of random heights, with a smooth way from each to the next.
class NoiseSample {
  float amplitude = 1, length = 1, smoothnes = 1;

 public:
  Seed seed;
  float offset = 0;  // in lattice points
  RECORD(seed, amplitude, length, smoothnes, offset)

  float Amplitude() const { return amplitude; }
  void SetAmplitude(float value) { amplitude = std::max(value, 0.0f); }
  float Length() const { return length; }
  void SetLength(float value) { length = std::max(value, 0.01f); }
  // 0 joins the lattice points by straight lines, 1 by cosines.
  float Smoothnes() const { return smoothnes; }
  void SetSmoothnes(float value) { smoothnes = Clamp01(value); }

  float evaluate(float x) const;
  NoiseSample Clone() const;

  // From -1 to 1, and the same on every machine.
  static float uniform_value(int x, int seed);
  static float interpolated_uniform_value(float x, int seed, float scale_factor = 1, float offset = 0,
                                          float smootnes = 1);
  // From 0 to 1: what the terrain uses in place of dice.
  static float normalized_value(float x, int seed) { return (interpolated_uniform_value(x, seed) + 1) / 2; }

  static float linear(float a, float b, float w) { return a + (b - a) * w; }
  static float cosine(float a, float b, float w, float smoothnes = 1);
};

}  // namespace QuickTerrain2D
