#pragma once
#include "runtime/object/Type.h"

class Transform;

// A unit that another one can carry.
class IAdditionalUnit {
 public:
  virtual ~IAdditionalUnit() = default;
  virtual void OnSpawnedAsChild(Ref<Transform> parent) = 0;
};
INTERFACE(IAdditionalUnit)
