#pragma once
#include <memory>
#include <vector>

#include "runtime/object/Type.h"

class IInitializator;

// A shooter to which others can add steps that each of its projectiles goes through.
class IHasProjectileInitializators {
 public:
  virtual ~IHasProjectileInitializators() = default;
  virtual std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() = 0;
};
INTERFACE(IHasProjectileInitializators)
