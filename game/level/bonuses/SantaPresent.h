#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional {

// A present that rewards the player who shoots it before it goes off.
// Least form: what a hit calls, still abstract.
class SantaPresent : public Component {
  FIELDS(SantaPresent, Component)

 public:
  virtual void OnPlayerHitToPresent() = 0;
};

}  // namespace Logic::Additional
