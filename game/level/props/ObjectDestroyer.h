#pragma once
#include "runtime/object/SceneObject.h"

namespace View {

// Least form: marks debris that is destroyed, not taken back.
class ObjectDestroyer : public Component {
  FIELDS(ObjectDestroyer, Component)
};

}  // namespace View
