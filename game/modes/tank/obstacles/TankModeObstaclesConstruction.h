#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class TankModeObstaclePart;

// The blocks of one parent, which the first of them gives this. It counts as destroyed when any one of them breaks.
class TankModeObstaclesConstruction : public Component {
  FIELDS(TankModeObstaclesConstruction, Component)

 public:
  std::vector<Ref<TankModeObstaclePart>> parts;
  Event<TankModeObstaclesConstruction&> Destroyed;

  void OnCreated() override;

 private:
  void OnPartDestroyed();

  bool isDestroyed = false;
};
