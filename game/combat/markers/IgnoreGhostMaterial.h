#pragma once
#include "runtime/object/Component.h"

// Marks a sprite that keeps its material when its unit turns into a ghost.
class IgnoreGhostMaterial : public Component {
  FIELDS(IgnoreGhostMaterial, Component)
};
