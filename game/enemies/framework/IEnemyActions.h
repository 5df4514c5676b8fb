#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

// An enemy whose life others can follow.
class IEnemyActions {
 public:
  virtual ~IEnemyActions() = default;
  virtual Event<>& onInitialized() = 0;
  virtual Event<>& onSpawned() = 0;  // raised by its controller, when it stands in the level
  virtual Event<>& onDestroyed() = 0;
};
INTERFACE(IEnemyActions)
