#pragma once
#include "runtime/object/Type.h"

namespace Logic::Additional {

class VacuumZone;

// A projectile that steers itself, and has to know when it is held by suction.
class IAffectableByVacuumZone {
 public:
  virtual ~IAffectableByVacuumZone() = default;
  virtual bool IsInVacuumZone() const = 0;
  virtual void OnEnterVacuumZone(VacuumZone& zone) = 0;
  virtual void OnExitVacuumZone(VacuumZone& zone) = 0;
};
INTERFACE(IAffectableByVacuumZone)

}  // namespace Logic::Additional
