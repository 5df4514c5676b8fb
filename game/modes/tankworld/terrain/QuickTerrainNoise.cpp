/*
 * Makes the outlines of noise blocks and the noise that later blocks follow. A new block starts at
 * its neighbour's handle and inherits its noise, so the ground continues without a break in place.
 * A change of noise is cut into steps that wait in blended_noise of the present side, and each
 * noise block built there uses up one. When none are left, the noise of the last step is handed on
 * from block to block.
 */
#include "game/modes/tankworld/terrain/QuickTerrain.h"

#include "game/core/util/Logger.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"

namespace QuickTerrain2D {

namespace {
// The height is asked for by the place in the noise, and by the share of the way along the block.
template <class Height>
QuickTerrain::Line SampleGround(float sx, float w, int segs, Height height) {
  QuickTerrain::Line line;
  // Both ends are included, so 40 segments give 41 points. Heights are sampled at the place in the
  // noise, but x is stored from the block's start: with sx 45 and w 20 the second point samples
  // 45.5 and stores 0.5. segs must be above zero, as it divides.
  for (int k = 0; k <= segs; k++) {
    float x = w / static_cast<float>(segs) * static_cast<float>(k) + sx;
    line.emplace_back(x - sx, height(x, static_cast<float>(k) / static_cast<float>(segs)));
  }
  return line;
}

const NoiseSample* SampleAt(const Noise& noise, size_t j) {
  return j < noise.samples.size() ? &noise.samples[j] : nullptr;
}

// A sample that only one of the two noises has fades in from nothing, or out to it.
NoiseSample SampleBetween(const NoiseSample* from, const NoiseSample* to, float t) {
  // At least one of the two must be there. The missing one borrows the other's length, so that
  // only the amplitude fades: a new sample of amplitude 4 has 1 at t = 0.25. Smoothness and seed
  // are not mixed but come from the later noise.
  const NoiseSample &first = from ? *from : *to, &last = to ? *to : *from;
  NoiseSample sample;
  sample.SetAmplitude(NoiseSample::linear(from ? from->Amplitude() : 0, to ? to->Amplitude() : 0, t));
  sample.SetLength(NoiseSample::linear(first.Length(), last.Length(), t));
  sample.SetSmoothnes(last.Smoothnes());
  sample.seed.value = last.seed.value;
  return sample;
}

NoiseSample* SampleToModify(Noise& noise, int index, const std::string& action) {
  if (index >= 0 && index < std::ssize(noise.samples)) return &noise.samples[index];
  Dev::Logger::LogError("unacceptable sample index in '" + action + "' action");
  return nullptr;
}
}  // namespace

QuickTerrain::Line QuickTerrain::get_verts(float sx, float w, int segs, const Noise& n) {
  return SampleGround(sx, w, segs, [&](float x, float) { return n.value_at(x); });
}

// The share counts away from the neighbour. A block on the left touches it with its right end, so
// there the share is 1 at the left edge and 0 at the right.
QuickTerrain::Line QuickTerrain::get_blended_verts(float sx, float w, int segs, const Noise& blended,
                                                   const Noise& neighbour, bool right_to_left) {
  return SampleGround(sx, w, segs,
                      [&](float x, float t) { return neighbour.value_at(x, right_to_left ? 1 - t : t, blended); });
}

Block& QuickTerrain::BuildNoiseBlock(Block& fix, bool right) {
  // With a size of 20, a block to the right of handle 25 covers 25 to 45, and one to the left of
  // handle 0 covers -20 to 0.
  float size = static_cast<float>(block_size), start = right ? fix.right_handle : fix.left_handle - size;
  std::vector<Noise>& pending = sides[right].blended_noise;
  Line line = pending.empty() ? get_verts(start, size, segments, fix.noise)
                              : get_blended_verts(start, size, segments, pending.back(), fix.noise, !right);
  Block& block = build_block(next_block_position(right), line, fix, right);
  block.left_handle = start;
  block.right_handle = start + size;
  block.noise = pending.empty() ? fix.noise : pending.back();
  // The step is removed only now, after the outline and the block's noise have been taken from it.
  // The neighbour's noise is kept as the one this block fades from.
  if (!pending.empty()) {
    block.secondary_noise = fix.noise;
    pending.pop_back();
  }
  return block;
}

void QuickTerrain::ReplaceNoise(Ref<NoiseList> n, int iterations) {
  FadeTo(Noise::From(*n, master_seed.value), iterations);
}

void QuickTerrain::ModifyNoiseSampleAdd(const std::vector<SampleModifyData>& data, float slope, int iterations) {
  Noise next = NoiseToModify();
  next.slope += slope;
  for (const SampleModifyData& change : data)
    if (NoiseSample* sample = SampleToModify(next, change.index, "modify noise sample")) {
      sample->SetAmplitude(sample->Amplitude() + change.amplitude);
      sample->SetLength(sample->Length() + change.length);
      sample->SetSmoothnes(sample->Smoothnes() + change.smoothnes);
    }
  FadeTo(next, iterations);
}

void QuickTerrain::ModifyNoiseAssignment(const std::vector<SampleModifyData>& data, float slope, int iterations) {
  Noise next = NoiseToModify();
  next.slope = slope;
  for (const SampleModifyData& change : data)
    if (NoiseSample* sample = SampleToModify(next, change.index, "modify noise")) {
      sample->SetAmplitude(change.amplitude);
      sample->SetLength(change.length);
      sample->SetSmoothnes(change.smoothnes);
    }
  FadeTo(next, iterations);
}

Noise QuickTerrain::NoiseToModify() const {
  const Block& end = *side_block(is_right_side());
  Noise next = end.noise.Clone();
  // The slope offset is worked out with the old slope at the outer end of the ground, so the
  // callers change the slope only afterwards.
  next.slope_offset = Noise::calculate_slope_offset(end.get_handle(is_right_side()), next.slope, next.slope_offset);
  return next;
}

// A new fade replaces the steps still waiting and sets out from the noise that the outermost block
// has reached. With fewer than one iteration nothing changes, and a running fade goes on.
void QuickTerrain::FadeTo(const Noise& next, int iterations) {
  if (iterations >= 1) side().blended_noise = blend_noise(side_block(is_right_side())->noise, next, iterations);
}

// Each step shifts its lattices so that, where its block ends, they are in the phase of the step before.
std::vector<Noise> QuickTerrain::blend_noise(const Noise& old_noise, const Noise& new_noise, int iterations) const {
  float a = side_block(is_right_side())->get_handle(is_right_side());
  std::vector<Noise> steps;
  for (int i = 1; i <= iterations; i++) {
    a += static_cast<float>(index > 0 ? block_size : -block_size);
    Noise step{new_noise.slope, new_noise.slope_offset, {}};
    for (size_t j = 0; j < std::max(old_noise.samples.size(), new_noise.samples.size()); j++) {
      const NoiseSample *from = SampleAt(old_noise, j), *to = SampleAt(new_noise, j);
      // Four iterations give the shares 0.25, 0.5, 0.75 and 1, so the last step has the new
      // amplitudes and lengths in full.
      NoiseSample sample = SampleBetween(from, to, static_cast<float>(i) / static_cast<float>(iterations));
      // The step before must have a sample at j, which holds as long as add_sample appends one for
      // each j.
      const NoiseSample* before = i == 1 ? from : &steps.back().samples[j];
      // From the second step on, with a = 60, a length of 10 and offset 0 before give the phase 6.
      // A new length of 12 gives 5, so the offset becomes 1.
      if (to && before) sample.offset = a / before->Length() + before->offset - a / (i == 1 ? *to : sample).Length();
      step.add_sample(sample);
    }
    steps.push_back(std::move(step));
  }
  // BuildNoiseBlock takes from the back, so the first step has to be last: three steps are kept as
  // 3, 2, 1.
  std::ranges::reverse(steps);
  return steps;
}

}  // namespace QuickTerrain2D
