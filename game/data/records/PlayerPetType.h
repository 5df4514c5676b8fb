/*
 * Lists the pet types with explicit values; None is the 999 that noPet holds.
 */
#pragma once
#include "runtime/object/Enum.h"

namespace Model::Enums {
SHARED_ENUM(PlayerPetType, Pet_Acustic = 0, Pet_Bandit = 1, Pet_Flame = 2, Pet_Healer = 3, Pet_Magic = 4,
            Pet_Warrior = 5, None = 999)
}
