#pragma once
#include "runtime/object/SceneObject.h"

// Least form: marks the level's scenery; it knows no seasons yet.
class BackgroundController : public Component {
  FIELDS(BackgroundController, Component)
};
