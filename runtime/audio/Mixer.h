#pragma once
#include <atomic>
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

// One for each moment, in the mixer's rate: all sounds stand in the middle. Another thread fills them: they are read
// only when they are ready.
struct Samples {
  std::vector<int16_t> mono;
  std::atomic<bool> ready = false;
};

// What is heard of one playing source. The frames set it, the sound device's own thread reads it.
struct Voice {
  std::shared_ptr<const Samples> samples;
  std::atomic<float> volume = 0;
  std::atomic<float> pitch = 1;
  std::atomic<bool> loops = false;
  std::atomic<bool> paused = false;
  std::atomic<bool> over = false;

  // Only the device's thread moves these.
  double place = 0;            // in samples
  std::optional<float> level;  // the volume that it has reached; nothing of it has been heard before
};

// The sound device. Without one nothing is heard, and all else goes on as if there were.
class Mixer {
 public:
  static constexpr int rate = 44100;  // samples a second
  static void Open();
  static void Add(std::shared_ptr<Voice> voice);
};
