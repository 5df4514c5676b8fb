#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Global {
class LevelLogic;
}

namespace Logic::Additional::Obstacle {

// Least form: every level has one; it has no pool and spawns nothing.
class ObstaclesController : public Component {
  FIELDS(ObstaclesController, Component)

 public:
  void Initialize(Ref<Global::LevelLogic>) {}
};

}  // namespace Logic::Additional::Obstacle
