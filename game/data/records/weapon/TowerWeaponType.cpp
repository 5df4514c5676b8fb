/*
 * Provides the names of the TowerWeaponType values in one source file.
 */
#include "game/data/records/weapon/TowerWeaponType.h"

ENUM_NAMES(TowerWeaponType)
