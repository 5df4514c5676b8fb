#pragma once
#include "runtime/object/Ref.h"

class Raycaster;
class SceneObject;

// Whether a finger came down in this frame that misses the object's own graphic; its children don't count. With a
// raycaster, only that one's canvas is asked.
bool IsPressedOutside(const SceneObject& panel, Ref<Raycaster> raycaster = nullptr);
