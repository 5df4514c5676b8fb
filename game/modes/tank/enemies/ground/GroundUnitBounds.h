#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/math/BoundingBox.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "runtime/object/Search.h"

// The room that an enemy on wheels takes.
class GroundUnitBounds : public Component {
 public:
  Rect bounds{-2, -2, 4, 8};  // as the part that its mover watches sees it
  FIELDS(GroundUnitBounds, Component, bounds)

  Ref<Logic::Weapon::UnitGroundMoving> UnitGroundMoving() const { return Get<Logic::Weapon::UnitGroundMoving>(); }

  BoundingBox Bounds() const {
    const Transform& part = UnitGroundMoving()->partToCheckPosition->transform;
    return {part.ToWorld(bounds.Center()), part.VectorToWorld(bounds.Size() / 2)};
  }
};
