#pragma once
#include "runtime/object/Enum.h"

// Where a stickman wears a piece of clothing.
ENUM(CharacterBodyRegion, Body = 0, Head = 1, Arms = 2, Legs = 3, Gloves = 4, Weapon = 5, FullSet = 999)
