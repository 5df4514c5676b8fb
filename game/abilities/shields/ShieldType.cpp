/*
 * Defines the run-time names for the values of ShieldType.
 */
#include "game/abilities/shields/ShieldType.h"

ENUM_NAMES(ShieldType)
