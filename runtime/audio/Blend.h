#pragma once
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <vector>

struct Voice;

// Voices added up to one signal. Where the sum is more than a sample can hold, all of it is turned down for a moment:
// cutting its peaks off would crackle.
class Blend {
 public:
  void Add(std::shared_ptr<Voice> voice);
  void Fill(std::span<int16_t> samples);  // with what comes next; another thread than Add's may call it
  float Gain() const { return gain; }     // 1 while there is room for all

 private:
  void SumVoices(std::span<float> fresh);

  std::mutex voicesLock;
  std::vector<std::shared_ptr<Voice>> voices;
  std::vector<float> sums;  // between two fillings, what has been summed and not yet heard
  float gain = 1;
};
