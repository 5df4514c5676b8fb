/*
 * Expands ENUM_NAMES for the pet types in one source file, within their namespace.
 */
#include "game/data/records/PlayerPetType.h"

namespace Model::Enums {
ENUM_NAMES(PlayerPetType)
}
