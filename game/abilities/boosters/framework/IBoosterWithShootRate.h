#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Type.h"

namespace Logic::Boosters::Implementations::Interfaces {

// A booster that repeats. Whoever grants it may say after how many seconds, before it is activated.
class IBoosterWithShootRate {
 public:
  virtual ~IBoosterWithShootRate() = default;
  virtual RangedFloat RandomCooldown() const = 0;
  virtual void SetRandomCooldown(RangedFloat seconds) = 0;
};
INTERFACE(IBoosterWithShootRate)

}  // namespace Logic::Boosters::Implementations::Interfaces
