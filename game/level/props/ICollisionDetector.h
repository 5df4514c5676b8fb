#pragma once
#include "runtime/object/Type.h"

class Collider;
class SceneObject;
struct Contact;

// Hears what touches a collider that is not on its own object. The child is the object of that collider.
class ICollisionDetector {
 public:
  virtual ~ICollisionDetector() = default;
  virtual void OnDetectChildCollision2D(SceneObject& /*child*/, const Contact&) {}
  virtual void OnDetectChildTrigger2D(SceneObject& /*child*/, Collider&) {}
  virtual void OnStayChildCollision2D(SceneObject& /*child*/, const Contact&) {}
  virtual void OnStayChildTrigger2D(SceneObject& /*child*/, Collider&) {}
  virtual void OnExitChildTrigger2D(SceneObject& /*child*/, Collider&) {}
  virtual void OnExitChildCollision2D(SceneObject& /*child*/, const Contact&) {}
};
INTERFACE(ICollisionDetector)
