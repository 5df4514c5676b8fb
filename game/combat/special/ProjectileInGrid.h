#pragma once
#include "runtime/object/SceneObject.h"

// Marks what stands in for a projectile that a net has caught.
class ProjectileInGrid : public Component {
 public:
  FIELDS(ProjectileInGrid, Component)
};
