#pragma once
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"

// Beside a body: solid things on these layers pass it from now on, whatever its own layer meets.
class PassedBy : public Component {
 public:
  LayerMask layers;
  FIELDS(PassedBy, Component, layers)
};
