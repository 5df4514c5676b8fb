#pragma once
#include <cmath>
#include <memory>

#include "game/modes/tankworld/levels/ITankModeRuntimeLevelInitializer.h"
#include "runtime/math/Vector.h"

class EndlessModeStageGenerator;

// Least form: counts the stages, and has its record of a stretch of the road; it builds nothing yet.
class TankModeEndlessLevelInitializer : public ITankModeRuntimeLevelInitializer {
 public:
  struct Size {
    Vector3 From, To;

    float Length() const { return std::fabs(To.x - From.x); }
    bool Contains(Vector3 position) const { return From.x <= position.x && position.x <= To.x; }
  };

  explicit TankModeEndlessLevelInitializer(std::shared_ptr<EndlessModeStageGenerator>) { wave = 0; }
  static int Wave() { return wave; }

  void Initialize(TankModeRuntimeLevel&) override { wave++; }
  void Dispose() override {}

 private:
  static inline int wave = 0;
};
