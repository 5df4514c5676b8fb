/*
 * Adds sample lattices and a straight slope into a ground height, and takes angles from two nearby
 * heights. Samples that follow the master seed get it in init, so that has to run before heights
 * are read.
 */
#include "game/modes/tankworld/terrain/noise/Noise.h"

#include "game/modes/tankworld/terrain/noise/NoiseList.h"

namespace QuickTerrain2D {

Noise Noise::From(const NoiseList& list, int master_seed) {
  Noise noise{list.slope, {}, list.samples};
  noise.init(master_seed);
  return noise;
}

void Noise::init(int master_seed) {
  for (NoiseSample& sample : samples) sample.seed.initialize(master_seed);
}

Noise Noise::Clone() const {
  Noise clone = *this;
  for (NoiseSample& sample : clone.samples) sample = sample.Clone();
  return clone;
}

void Noise::remove_item(int index) {
  if (index >= 0 && index < std::ssize(samples)) samples.erase(samples.begin() + index);
}

float Noise::value_at(float x) const {
  // The shared sum gets slope 0 because the slope is added here with its offset: slope 0.5, offset
  // (2, 1) and x 4 give (2 + 4) * 0.5 + 1 = 4.
  return value_at(x, samples, 0) + ((slope_offset.x + x) * slope + slope_offset.y);
}

float Noise::value_at(float x, float t, const Noise& second) const {
  return NoiseSample::cosine(value_at(x), second.value_at(x), t);
}

float Noise::value_at(float x, const std::vector<NoiseSample>& samples, float slope) {
  float sum = 0;
  // Adding the amplitude lifts a sample from around zero to above it: amplitude 3 gives 0 to 6.
  for (const NoiseSample& sample : samples) sum += sample.evaluate(x) + sample.Amplitude();
  return sum + x * slope;
}

float Noise::angle_at(float x, float accuracy) const {
  float left = x - accuracy, right = x + accuracy;
  return Vector2{right - left, value_at(right) - value_at(left)}.Angle();
}

float Noise::angle_at(float x, float t, const Noise& second, float width, float accuracy) const {
  float left = x - accuracy, right = x + accuracy, fade = accuracy / width;
  return Vector2{right - left, value_at(right, t + fade, second) - value_at(left, t - fade, second)}.Angle();
}

}  // namespace QuickTerrain2D
