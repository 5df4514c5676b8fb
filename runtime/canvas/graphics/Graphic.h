#pragma once
#include "runtime/canvas/RectTransform.h"

class DrawList;
class Material;
struct DrawStyle;

// An interface element that is seen or touched. A bare one only catches touches.
class Graphic : public Component {
 public:
  Color color;
  // Whether touches end here. One that is wholly transparent still catches them.
  bool catchesTouches = true;
  Ref<Material> material;  // none: the standard one
  FIELDS(Graphic, Component, color, catchesTouches, material)

  RectTransform& rect;
  Graphic();

  // Multiplied with the colour: how controls show their state, without touching the colour itself.
  Color tint;

  // In a color that all above it had their part in.
  virtual void Draw(DrawList&, const DrawStyle&, const Color&) const {}
};
