#pragma once
#include "runtime/object/Enum.h"

// The power that a set of clothes gives to whoever wears it.
ENUM(ArmourType, None = 0, Ghost = 1, Tesla = 2, Ninja = 3, Anubis = 4, SantaClaus = 5, Thoth = 6, Paladin = 7)
