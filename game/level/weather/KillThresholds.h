#pragma once
#include <optional>
#include <vector>

#include "runtime/math/Random.h"

namespace Logic::Global::WorldEvents {

// The numbers of kills at which an event breaks out, each once.
class KillThresholds {
 public:
  // The end of the range is left out.
  void Draw(int from, int to) { thresholds.push_back({Random::Shared().Range(from, to)}); }
  void CountKill() { currentKillCount++; }

  // The first that is reached and has not had its turn; it has it now.
  std::optional<size_t> TakeReached() {
    for (size_t i = 0; i < thresholds.size(); i++) {
      if (thresholds[i].eventPassed || currentKillCount < thresholds[i].kills) continue;
      thresholds[i].eventPassed = true;
      return i;
    }
    return std::nullopt;
  }

 private:
  struct Threshold {
    int kills;
    bool eventPassed = false;
  };
  std::vector<Threshold> thresholds;
  int currentKillCount = 0;
};

}  // namespace Logic::Global::WorldEvents
