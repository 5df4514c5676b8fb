#pragma once
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"

class Body;

// Pushes the bodies that touch the colliders of its object, as far as those are used by effectors.
class Effector : public Component {
 public:
  LayerMask layers{-1};
  float force = 0;           // below 0 a point effector pulls
  float forceVariation = 0;  // by chance, up to so much more
  FIELDS(Effector, Component, layers, force, forceVariation)

  void OnPhysicsStep() override;

 protected:
  virtual Vector2 DirectionTo(const Body& body) const = 0;
};

// Away from the middle of its object.
class PointEffector : public Effector {
 public:
  FIELDS(PointEffector, Effector)

 protected:
  Vector2 DirectionTo(const Body& body) const override;
};

// All in one direction.
class AreaEffector : public Effector {
 public:
  float angle = 0;  // in the world, in degrees
  FIELDS(AreaEffector, Effector, angle)

 protected:
  Vector2 DirectionTo(const Body& body) const override;
};
