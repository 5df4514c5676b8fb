#pragma once
#include "runtime/object/Enum.h"

namespace Shop {
// Which slots the shop's inventory panel shows.
ENUM(InventoryStates, None = 0, ProjectileAndSkills, Projectiles, Skills, Shield, GroundDefence, TowerSlots, Spotlight,
     PassiveLight, Pets, EventItems, TankMode_Tank, TankMode_ProjectilesAndSkills, TankMode_Projectiles, TankMode_Skills,
     TankMode_Shield, TankMode_Equipment)
}  // namespace Shop
