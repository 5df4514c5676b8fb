#pragma once
#include "game/modes/tankworld/terrain/noise/NoiseSample.h"

namespace QuickTerrain2D {

class NoiseList;

// A change to one sample of a noise.
struct SampleModifyData {
  int index = 0;
  float amplitude = 0, length = 0, smoothnes = 0;
  RECORD(index, amplitude, length, smoothnes)
};

// The height of the ground at every x: lattices summed up, on a straight slope.
struct Noise {
  float slope = 0;
  Vector2 slope_offset;
  std::vector<NoiseSample> samples;
  RECORD(slope, slope_offset, samples)

  static Noise From(const NoiseList& list, int master_seed);
  void init(int master_seed);
  Noise Clone() const;
  void add_sample(const NoiseSample& sample) { samples.push_back(sample); }
  void remove_item(int index);

  float value_at(float x) const;
  // Faded into the second noise as t goes from 0 to 1.
  float value_at(float x, float t, const Noise& second) const;
  static float value_at(float x, const std::vector<NoiseSample>& samples, float slope);

  // In degrees.
  float angle_at(float x, float accuracy) const;
  float angle_at(float x, float t, const Noise& second, float width, float accuracy) const;

  static Vector2 calculate_slope_offset(float handle, float old_slope, Vector2 old_offset) {
    return {handle, old_offset.y + (old_offset.x + handle) * old_slope};
  }
};

}  // namespace QuickTerrain2D
