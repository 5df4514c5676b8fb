#include "runtime/audio/Blend.h"

#include <algorithm>
#include <cmath>

#include "runtime/audio/Mixer.h"

namespace {
constexpr float highestSample = 32000;
// The signal is heard 3 ms late: in that time the gain can fall as far as a coming peak needs. It rises slowly.
constexpr size_t momentsAhead = 128;
constexpr float steepestFall = 1.0f / momentsAhead, steepestRise = 1 / (0.4f * Mixer::rate);

// A volume that jumps crackles, as when a motor stops or the game is paused. Only a sound's beginning is sudden.
constexpr float steepestGlide = 1 / (0.005f * Mixer::rate);

// Adds one voice to the sums; false at its end.
bool MixVoice(Voice& voice, std::span<float> sums) {
  bool isOver = voice.over, isSilenced = isOver || voice.paused;
  if (!voice.samples->ready || (isSilenced && voice.level.value_or(0) == 0)) return !isOver;
  const std::vector<int16_t>& mono = voice.samples->mono;
  double count = static_cast<double>(mono.size());
  float volume = isSilenced ? 0 : voice.volume.load();
  float level = voice.level.value_or(volume);
  double step = std::max(0.0f, voice.pitch.load());
  for (float& sum : sums) {
    if (voice.place >= count) {
      if (!voice.loops || count == 0) return false;
      voice.place = std::fmod(voice.place, count);
    }
    size_t now = static_cast<size_t>(voice.place), next = std::min(now + 1, mono.size() - 1);
    float between = static_cast<float>(voice.place - static_cast<double>(now));
    float from = mono[now], to = mono[next];
    level = std::clamp(volume, level - steepestGlide, level + steepestGlide);
    sum += (from + (to - from) * between) * level;
    voice.place += step;
  }
  voice.level = level;
  return true;
}
}  // namespace

void Blend::Add(std::shared_ptr<Voice> voice) {
  std::lock_guard guard(voicesLock);
  voices.push_back(std::move(voice));
}

void Blend::Fill(std::span<int16_t> samples) {
  sums.resize(momentsAhead + samples.size());
  SumVoices(std::span(sums).last(samples.size()));
  float peak = highestSample;
  for (float sum : sums) peak = std::max(peak, std::abs(sum));
  for (size_t i = 0; i < samples.size(); i++) {
    gain = std::clamp(highestSample / peak, gain - steepestFall, gain + steepestRise);
    samples[i] = static_cast<int16_t>(sums[i] * gain);
  }
  sums.erase(sums.begin(), sums.begin() + std::ssize(samples));
}

void Blend::SumVoices(std::span<float> fresh) {
  std::lock_guard guard(voicesLock);
  std::erase_if(voices, [&](const auto& voice) { return !MixVoice(*voice, fresh); });
}
