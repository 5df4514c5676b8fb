#pragma once
#include "runtime/object/Enum.h"

namespace Shop {
// Which slots the inventory panel shows.
ENUM(InventoryStates, None = 0, ProjectileAndSkills = 1, Projectiles = 2, Skills = 3, Shield = 4, GroundDefence = 5,
     TowerSlots = 6, Spotlight = 7, PassiveLight = 8, Pets = 9, EventItems = 10, TankMode_Tank = 11,
     TankMode_ProjectilesAndSkills = 12, TankMode_Projectiles = 13, TankMode_Skills = 14, TankMode_Shield = 15,
     TankMode_Equipment = 16)
}  // namespace Shop
