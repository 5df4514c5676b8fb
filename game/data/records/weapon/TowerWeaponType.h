/*
 * Numbers the weapons and fighters of tower slots explicitly, so reordering the list changes no
 * value.
 */
#pragma once
#include "runtime/object/Enum.h"

SHARED_ENUM(TowerWeaponType, None = 0, ArcherSimple = 1, CannonSimple = 2, CannonHardened = 3, ArcherExplosive = 4,
            CannonDartThrower = 5, HammerThrower = 6, AxeThrower = 7, FireThrower = 8, GrenadeLauncher = 9,
            Repairer = 10, Guardian = 11, RocketTurel = 12)
