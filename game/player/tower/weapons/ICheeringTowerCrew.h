#pragma once
#include "runtime/object/Type.h"

namespace Logic::Towers {

// An archer or an ally on the player's tower, who joins in when the level is won.
class ICheeringTowerCrew {
 public:
  virtual ~ICheeringTowerCrew() = default;
  virtual bool CanCheer() const = 0;  // his weapon is there and alive; an ally's has no frozen part either
  virtual void PlayVictoryAnim() = 0;
};
INTERFACE(ICheeringTowerCrew)

}  // namespace Logic::Towers
