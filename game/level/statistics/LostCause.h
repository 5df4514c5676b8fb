/*
 * Gives each way of losing a level a fixed number.
 */
#pragma once
#include "runtime/object/Enum.h"

ENUM(LostCause, None = 0, CharacterKilled = 1, WeaponKilled = 2, TowerKilled = 3, TimeWasted = 4, ProjectilesWasted = 5,
     TankRolledOver = 6, TankKilled = 7)
