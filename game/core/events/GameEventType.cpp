/*
 * Expands the ENUM_NAMES macro for GameEventType in a source file of its own.
 */
#include "game/core/events/GameEventType.h"

ENUM_NAMES(GameEventType)
