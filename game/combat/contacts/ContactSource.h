#pragma once
#include "runtime/object/Enum.h"

// How something was found to be touched.
ENUM(ContactSource, HitTrigger = 0, HitCollision = 1, Splash = 2, Stay = 3)

// How damage reached a stickman.
ENUM(DamageType, Unknown = 0, Collision = 1, Splash = 2, DotFire = 3, DotAcid = 4, DotBlackHole = 5)
