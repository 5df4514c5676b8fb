#pragma once
#include <array>
#include <cstdio>
#include <memory>
#include <string>
#include <vector>

#include "runtime/audio/Blend.h"
#include "tools/source/director/ears/LoudnessMeter.h"

class AudioSource;

// What a player would hear, mixed in the scene's own time: the music on the left, all else on the right. Beside it
// stands a text with a line for each sound.
class Recording {
 public:
  explicit Recording(const std::string& file);
  ~Recording();
  Recording(const Recording&) = delete;
  Recording& operator=(const Recording&) = delete;

  void HearFrame();
  std::string Figures() const;

 private:
  enum Side { Music, Effects, Whole, Count };
  // The mixer moves its own voice on, in real time. These follow its settings.
  struct Followed {
    std::shared_ptr<const Voice> played;
    std::array<std::shared_ptr<Voice>, 2> copies;
  };
  void FollowNew();
  void Begin(const AudioSource& source);
  void Tune();
  float Seconds() const;

  std::FILE* sound;
  std::FILE* text;
  std::array<Blend, Count> blends;
  std::array<LoudnessMeter, Count> meters;
  std::vector<Followed> voices;
  size_t frames = 0, framesTurnedDown = 0, effectsBegun = 0;
  float leastGain = 1;
};
