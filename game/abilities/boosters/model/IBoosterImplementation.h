#pragma once
#include "runtime/object/Event.h"

// One piece of a booster's effect.
class IBoosterImplementation {
 public:
  virtual ~IBoosterImplementation() = default;
  virtual void Activate() = 0;
  virtual void Dispose() = 0;  // ends what Activate began
};

// A piece whose effect lasts for a while.
struct IBoosterHasDurationCalbacks {
  virtual ~IBoosterHasDurationCalbacks() = default;
  Event<> EffectStarts, EffectEnds;
};

namespace Logic::Boosters::Implementations::Interfaces {

// A piece that tells whether it has found anything to act on.
struct IBoosterActivationCallback {
  virtual ~IBoosterActivationCallback() = default;
  Event<> Activated, Skipped;
};

}  // namespace Logic::Boosters::Implementations::Interfaces
