#pragma once
#include "runtime/object/SceneObject.h"

// A mark on the ground where a shell will come down. Its size goes from 0 at the shot to 1 at the arrival.
class IProjectileTargetPointer {
 public:
  virtual ~IProjectileTargetPointer() = default;
  virtual SceneObject& GetSceneObject() const = 0;
  virtual float& MaxSize() = 0;  // in units, at the arrival
  virtual void Deactivate() = 0;
  virtual void Point(float normalizedSize, Vector2 position, Vector2 normal) = 0;
  virtual void Point(float normalizedSize) = 0;
};
INTERFACE(IProjectileTargetPointer)
