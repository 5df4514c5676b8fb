#pragma once
#include "runtime/object/Type.h"

namespace Logic::Boosters::Implementations {

// A booster whose state lasts from one endless run to the next.
class ISavableBooster {
 public:
  virtual ~ISavableBooster() = default;
  virtual void Save() = 0;
  virtual void Load() = 0;  // before it is activated

  bool AutoSaveOnDeactivated = true;
};
INTERFACE(ISavableBooster)

}  // namespace Logic::Boosters::Implementations
