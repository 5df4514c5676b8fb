#pragma once
#include "runtime/object/Enum.h"

// What the next spin costs. Saved by value.
ENUM(FortuneWheelSpinType, None = 0, Free = 1, Gold = 2, Ad = 3, Jewel = 4, Waiting = 5)
