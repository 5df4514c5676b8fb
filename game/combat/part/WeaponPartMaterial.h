#pragma once
#include "runtime/object/Enum.h"

// Decides whether a thing burns, how it sounds, and whether arrows stick in it.
ENUM(WeaponPartMaterial, Wood = 0, Metal = 1, Snow = 2, Glass = 3, Stone = 4)
