#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Type.h"

namespace Logic::Boosters::Implementations::Interfaces {

// A booster that lasts for some seconds. Whoever grants it may say how many, before it is activated.
class IBoosterWithDuration {
 public:
  virtual ~IBoosterWithDuration() = default;
  virtual RangedFloat RandomDuration() const = 0;
  virtual void SetRandomDuration(RangedFloat seconds) = 0;
};
INTERFACE(IBoosterWithDuration)

}  // namespace Logic::Boosters::Implementations::Interfaces
