#pragma once
#include "runtime/object/Type.h"

namespace Utils::Ik {

// Marks a component that poses limbs after a target, so that a wreck can switch all of them off.
class ITagIk {
 public:
  virtual ~ITagIk() = default;
};
INTERFACE(ITagIk)

}  // namespace Utils::Ik
