#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class Body;
class Collider;
class SceneObject;

struct ContactPoint {
  Vector2 place;
  Vector2 normal;            // away from the other one
  Vector2 relativeVelocity;  // at this place: a wheel that rolls well has none
};

// Two solid colliders that touch, as the receiver sees it.
struct Contact {
  Ref<Collider> own;
  Ref<Collider> other;
  Ref<Body> body;                    // the other one's, if any
  Ref<SceneObject> object;           // the other body's, or the other collider's when it has no body
  Vector2 relativeVelocity;          // of the other one as seen from here, from before the hit slowed them down
  std::vector<ContactPoint> points;  // none at an exit
};
