#pragma once
#include "game/modes/tank/traps/TankModeTrapModel.h"
#include "runtime/object/Component.h"

// A trap in the tank's way. Its object has the tag "TankTrap".
// Least form: what a hit calls, still abstract.
class TankModeTrapBase : public Component {
  FIELDS(TankModeTrapBase, Component)

 public:
  virtual Ref<TankModeTrapModel> BasicModel() const = 0;
  virtual void OnHitOutside(float damage) = 0;
};
