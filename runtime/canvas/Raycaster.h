#pragma once
#include "runtime/canvas/Canvas.h"

class Graphic;

// Lets the elements of the canvas on the same object be touched. A canvas without one, or with one that is disabled,
// lets touches through.
class Raycaster : public Component {
 public:
  FIELDS(Raycaster, Component)

  // The topmost first.
  std::vector<Ref<Graphic>> At(Vector2 pixel);
};
