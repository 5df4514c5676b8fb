#pragma once
#include "runtime/object/Type.h"

namespace QuickTerrain2D {

class QuickTerrain;

// A script that is told when a terrain begins, so that it can listen to it.
class ICustomGenerator {
 public:
  virtual ~ICustomGenerator() = default;
  virtual void InitiateGeneration(QuickTerrain& quick_terrain) = 0;
};
INTERFACE(ICustomGenerator)

}  // namespace QuickTerrain2D
