#pragma once
#include "game/modes/tank/player/TankModeTankMover.h"

// Least form: leads to the mover of the player's tank.
class TankModeTankFacade : public Component {
 public:
  FIELDS(TankModeTankFacade, Component)

  Ref<TankModeTankMover> Mover() const { return Get<TankModeTankMover>(); }
};
