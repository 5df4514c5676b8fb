#pragma once
#include "runtime/object/SceneObject.h"

// The state in which a unit is a hologram that hangs in its place and touches nothing.
namespace Ghost {
Routine Haunt(Ref<SceneObject> unit, float duration);
void End(Ref<SceneObject> unit);  // for whoever stops that early
void Fade(SceneObject& object);   // without those below it, and without an end
}  // namespace Ghost
