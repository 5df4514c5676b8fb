#pragma once
#include "tools/source/player/Lookout.h"

namespace AutoPlay {

// The thumb on the pedals: it drives on a free road, brakes to let the gunner work, rams what stands close before the
// tank, keeps its distance from a boss, and takes a run-up when the tank is stuck.
class Driver {
 public:
  explicit Driver(const Lookout& lookout) : lookout(lookout) {}

  void Act(float now);  // once a frame
  void Floor() { Hold(Pedal::Forward); }
  void LetGo() { Hold(Pedal::None); }

 private:
  enum class Pedal { None, Forward, Back };

  Pedal Decide(float now);
  Pedal Face(const Target& target, float ahead, float now);
  bool IsStuck(float x, float now);
  void Hold(Pedal pedal);

  const Lookout& lookout;
  Pedal held = Pedal::None;
  float nextDecision = 0;
  float roadWasFree = 0;
  float headwayX = 0, headwayTime = 0;
  float backsUntil = 0, chargesUntil = 0;
  int runUps = 0;  // at this same place
  float stuckX = 0;
};

}  // namespace AutoPlay
