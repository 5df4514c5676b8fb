/*
 * Numbers the player's weapons from 0 to 11. Each value is written out, so reordering the list
 * changes none of them.
 */
#pragma once
#include "runtime/object/Enum.h"

SHARED_ENUM(PlayerWeaponType, PlayerWeaponCatapult = 0, PlayerWeaponDoubleCatapult = 1, PlayerWeaponBallista = 2,
            PlayerWeaponCannon = 3, PlayerWeaponSawCatapult = 4, PlayerWeaponSawCannon = 5, PlayerWeaponCannonBerta = 6,
            PlayerWeaponRocketLauncher = 7, PlayerWeaponEnergeticCatapult = 8, PlayerWeaponSlingshotCannon = 9,
            PlayerWeaponRailGun = 10, PlayerWeaponDoubleRocketLauncher = 11)
