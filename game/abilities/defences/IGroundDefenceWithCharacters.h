#pragma once
#include "runtime/object/Type.h"

namespace Logic::Part {

// A manned defence, whose crew must know when an enemy lifts it away.
class IGroundDefenceWithCharacters {
 public:
  virtual ~IGroundDefenceWithCharacters() = default;
  virtual void MarkUnavailable() = 0;
};
INTERFACE(IGroundDefenceWithCharacters)

}  // namespace Logic::Part
