#pragma once
#include <memory>

#include "runtime/object/Type.h"

class SceneObject;

// Prepares a projectile for one shot.
class IInitializator {
 public:
  virtual ~IInitializator() = default;
  virtual void Init(SceneObject& instance) = 0;

  // A projectile owns the steps in its list. This is the step for a component, which may be gone by the shot.
  static std::shared_ptr<IInitializator> Of(Ref<IInitializator> component);
};
INTERFACE(IInitializator)
