#pragma once
#include "runtime/object/Enum.h"

// The band of the tank that an enemy's shot aims at.
ENUM(ZoneType, Red = 0, Yellow = 1, Green = 2)
