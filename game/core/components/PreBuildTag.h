#pragma once
#include "runtime/object/SceneObject.h"

// Marks an object whose sprite comes from a bundle, so that its template need not carry it.
class PreBuildTag : public Component {
 public:
  FIELDS(PreBuildTag, Component)
};
