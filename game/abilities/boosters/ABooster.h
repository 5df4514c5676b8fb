#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Boosters::Implementations {

// Least form: what a continue calls, still abstract.
class ABooster : public Component {
  FIELDS(ABooster, Component)

 public:
  virtual void Activate() = 0;
};

}  // namespace Logic::Boosters::Implementations
