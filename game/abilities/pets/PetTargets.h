#pragma once
#include "runtime/object/SceneObject.h"

namespace PetTargets {

// A part, in view, of an enemy taken by chance; nothing when there is none.
Ref<SceneObject> Pick();

}  // namespace PetTargets
