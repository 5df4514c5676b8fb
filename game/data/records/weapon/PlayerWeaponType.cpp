/*
 * Defines the name support for the PlayerWeaponType values declared in the header.
 */
#include "game/data/records/weapon/PlayerWeaponType.h"

ENUM_NAMES(PlayerWeaponType)
