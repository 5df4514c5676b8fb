#pragma once
#include "runtime/object/Enum.h"

// The kinds of goods, and the tabs of the shop.
ENUM(ShopPanelDataType, Weapons = 0, Projectiles = 1, Shields = 2, GroundDefences = 3, Towers = 4, TowerSlot = 5,
     Armour = 6, Skills = 7, TowerSpecialSlot = 8, Spotlight = 9, PassiveLight = 10, Gold = 11, Pets = 12,
     EventItems = 13, Jewel = 14, Energy = 15, Tickets = 16, Ether = 17, Decorations = 18, DecorationsBackground = 19,
     TankMode_Tank = 20, TankMode_Modules = 21, TankMode_Weapons = 22, TankMode_Skills = 23, TankMode_Shields = 24,
     TankMode_Equipment = 25, TankMode_Menu = 26, WeaponMode_Menu = 27, TankMode_Projectiles = 28, TankMode_Armour = 29,
     FreeGift = 30, None = 999)
