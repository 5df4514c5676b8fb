#pragma once
#include "runtime/object/Type.h"

class Collider;
namespace Logic::Part {
class GroundDefencePart;
}

namespace Logic::Defence {

// A defence that strikes back at a stickman who attacks it.
class IActiveDefence {
 public:
  virtual ~IActiveDefence() = default;
  virtual void ContactWith(Part::GroundDefencePart& part, Ref<Collider> other) = 0;
};
INTERFACE(IActiveDefence)

}  // namespace Logic::Defence
