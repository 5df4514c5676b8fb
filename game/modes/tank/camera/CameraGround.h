#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

// Marks a stretch of ground, as wide as its collider, that the camera's track bridges: a pit, a ditch.
class CameraGround : public Component {
 public:
  FIELDS(CameraGround, Component)

  TankModeEndlessLevelInitializer::Size GetSize() const {
    BoundingBox bounds = Get<Collider>()->Bounds();
    return {bounds.CenterLeft(), bounds.CenterRight()};
  }
};
