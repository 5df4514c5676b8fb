#pragma once
#include "runtime/object/Enum.h"

// How something was found to be touched.
ENUM(ContactSource, HitTrigger = 0, HitCollision = 1, Splash = 2, Stay = 3)
