#pragma once
#include "game/player/tower/TowerPart.h"

namespace Logic::Towers {

// A block of the tower's door.
class TowerGatePart : public TowerPart {
  FIELDS(TowerGatePart, TowerPart)
};

// The door of the tower, which robbers break down.
class TowerGates : public Component {
 public:
  std::vector<Ref<TowerGatePart>> gateParts;
  FIELDS(TowerGates, Component, gateParts)
};

}  // namespace Logic::Towers
