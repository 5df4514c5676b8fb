#pragma once
#include "runtime/object/Enum.h"

// Whom a projectile, a unit, a part, a shield or an effect belongs to.
ENUM(GameSide, None = 0, Player1 = 1, AI = 2, Player2 = 3)

inline bool IsPlayerSide(GameSide side) { return side == GameSide::Player1 || side == GameSide::Player2; }
