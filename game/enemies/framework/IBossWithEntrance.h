#pragma once
#include "runtime/object/Type.h"

enum class BossEntrance { Ground = 0, Air = 1, Underground = 2 };

// A boss that the display announces otherwise than one that comes over the ground.
class IBossWithEntrance {
 public:
  virtual ~IBossWithEntrance() = default;
  virtual BossEntrance Entrance() const = 0;
};
INTERFACE(IBossWithEntrance)
