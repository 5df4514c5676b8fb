#pragma once
#include "runtime/object/Type.h"

// For the few units that have a say in what happens to their crew.
class ICrewRules {
 public:
  virtual ~ICrewRules() = default;

  // Not even a piercing harpoon passes the shields that they carry.
  virtual bool IsCrewUnderArmour() const { return false; }
  // No forced animation begins, or none ends: a runner is in his last leap.
  virtual bool ForbidsForcedAnimStart() const { return false; }
  virtual bool ForbidsForcedAnimStop() const { return false; }
};
INTERFACE(ICrewRules)
