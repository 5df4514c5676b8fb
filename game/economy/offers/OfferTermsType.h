#pragma once
#include "runtime/object/Enum.h"

// What makes an offer for gold due.
ENUM(OfferTermsType, None = 0, LevelPass = 1, CharacterKill = 2, WeaponKill = 3, TowerKill = 4, KillByEnemy = 5,
     KillByBoss = 6, KillByGroundKamikaze = 7, TowerPurchase = 8, TankPlatformKilled = 9)
