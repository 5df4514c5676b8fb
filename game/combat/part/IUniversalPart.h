#pragma once
#include "runtime/object/Type.h"

class Body;
class SceneObject;

// What a weapon module works with and may lose: its launcher, or the stickman who serves it.
class IUniversalPart {
 public:
  virtual ~IUniversalPart() = default;
  virtual bool IsDestroyed() const = 0;
  virtual void SetIsDestroyed(bool destroyed) = 0;
  virtual Ref<Body> GetRigidbody() const = 0;
  virtual Ref<SceneObject> GetSceneObject() const = 0;
};
INTERFACE(IUniversalPart)
