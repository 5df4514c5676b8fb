#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Component.h"

// Makes the polygon of its object a slice of a pie.
class BuildArcCollider : public Component {
 public:
  int amountSegments = 25;
  int radius = 10;
  RangedFloat angle;  // degrees
  FIELDS(BuildArcCollider, Component, amountSegments, radius, angle)

  void InspectorBuild() { BuildArc(amountSegments, static_cast<float>(radius), angle); }
  OPERATIONS(Component, InspectorBuild)
  void BuildArc(int segments, float arcRadius, RangedFloat arc);
};
