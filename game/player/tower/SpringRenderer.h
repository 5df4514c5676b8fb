/*
 * Switches the colour of the LineRenderer beside it between a frost tint and its colour at
 * creation, which OnCreated must have stored before Unfrozen can restore it.
 */
#pragma once
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/SceneObject.h"

// A drawn spring or rope that frost tints.
class SpringRenderer : public Component {
 public:
  Color frozenColor{0, 0.94f, 1, 1};
  FIELDS(SpringRenderer, Component, frozenColor)

  void SetFrozen() { Get<LineRenderer>()->color = frozenColor; }
  void Unfrozen() { Get<LineRenderer>()->color = thawedColor; }

  void OnCreated() override { thawedColor = Get<LineRenderer>()->color; }

 private:
  Color thawedColor;
};
