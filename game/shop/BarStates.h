#pragma once
#include "runtime/object/Enum.h"

// What a bar beside a good in the shop measures.
ENUM(BarStates, None = 0, Attack = 1, Defence = 2, Duration = 3, Upgrade = 4)
