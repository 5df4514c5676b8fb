#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

class Transform;

// Something that stands on another thing, and is lost with it.
class IStandingEntity {
 public:
  virtual ~IStandingEntity() = default;
  virtual Transform& EntityTransform() = 0;
  virtual Event<>& onSpawned() = 0;
  virtual bool IsDestroyed() const = 0;
  virtual void DestroyEntity() = 0;
};
INTERFACE(IStandingEntity)
