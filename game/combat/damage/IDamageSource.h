#pragma once
#include "game/combat/damage/CustomTag.h"
#include "runtime/object/Type.h"

// Whatever can deal damage.
class IDamageSource {
 public:
  virtual ~IDamageSource() = default;
};
INTERFACE(IDamageSource)

// A source of damage that says what it is.
class IDamageSourceTag {
 public:
  virtual ~IDamageSourceTag() = default;
  virtual Logic::Additional::CustomTagging::CustomTag& Tags() = 0;
};
INTERFACE(IDamageSourceTag)
