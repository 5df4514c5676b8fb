#pragma once
#include "runtime/object/Type.h"

// A unit whose stickman leaps at the tower. He does not dance in the air.
class ICanJumpCharacter {
 public:
  virtual ~ICanJumpCharacter() = default;

  virtual bool IsJumped() const = 0;
  virtual bool IsDefaultParent() const = 0;  // nothing carries the unit
  virtual float LastJumpTime() const = 0;    // 0 before the first
};
INTERFACE(ICanJumpCharacter)
