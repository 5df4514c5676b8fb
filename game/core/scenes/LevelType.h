/*
 * Lists the kinds of level that can be chosen.
 */
#pragma once
#include "runtime/object/Enum.h"

ENUM(LevelType, Simpl, Bonus, Test, Secret, Event, WeaponTestDrive, Endless, TankMode, TestTankMode, TankModeEndless)
