#pragma once
#include "runtime/object/Transform.h"

// Gives it this size in the world, whatever its parents' scales. An axis that is flat in the world stays so.
void SetLossyScale(Transform& transform, Vector3 lossyScale);
