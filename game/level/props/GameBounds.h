#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional {
// Least form: marks the trigger around the field, so that the level's registry finds it.
class GameBounds : public Component {
  FIELDS(GameBounds, Component)
};
}  // namespace Logic::Additional
