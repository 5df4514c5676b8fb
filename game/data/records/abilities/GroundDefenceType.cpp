/*
 * Expands ENUM_NAMES for the ground defences in one source file.
 */
#include "game/data/records/abilities/GroundDefenceType.h"

ENUM_NAMES(GroundDefenceType)
