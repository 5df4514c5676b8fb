#pragma once
#include "runtime/object/Enum.h"

// Whose map an island lies on: the castle's or the tank's.
ENUM(IslandCompany, Default = 0, Tank = 1)
