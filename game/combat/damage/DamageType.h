#pragma once
#include "runtime/object/Enum.h"

// How damage reached a stickman.
ENUM(DamageType, Unknown = 0, Collision = 1, Splash = 2, DotFire = 3, DotAcid = 4, DotBlackHole = 5)
