#pragma once
#include "game/modes/tank/obstacles/TankModeObstaclePartModel.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

// A block that the tank can push over, ram or shoot apart.
// Least form: what a hit calls, still abstract.
class TankModeObstaclePart : public Component {
 public:
  Ref<TankModeObstaclePartModel> Model;
  FIELDS(TankModeObstaclePart, Component, Model)

  Event<> OnDestroyedAction;

  virtual bool IsDestroyed() const = 0;
  virtual void Hit(float damage, Vector2 hitPos, Vector2 force) = 0;
};
