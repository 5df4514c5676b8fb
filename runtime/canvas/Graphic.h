#pragma once
#include "runtime/canvas/RectTransform.h"

class Canvas;

// An interface element that can be seen.
class Graphic : public Component {
 public:
  Color color;
  // Whether touches end here. One that is wholly transparent still catches them.
  bool catchesTouches = true;
  FIELDS(Graphic, Component, color, catchesTouches)

  RectTransform& rect;
  Graphic();

  // Multiplied with the colour: how controls show their state, without touching the colour itself.
  Color tint;
};
