#pragma once
#include "runtime/object/Enum.h"

// The backgrounds of the menu and the shop, the places in them, and what can stand there. Saved by their numbers.
ENUM(DecorationTheme, None = 0, Summer = 1, Autumn = 2, Winter = 3, Spring = 4, Desert = 5, Village = 6, Canyon = 7)
ENUM(DecorationThemeSlot, None = 0, VillageCentralArea = 1, VillageLeftShore = 2, VillageRightShore = 3,
     VillageCraftArea = 4, VillageHarbor = 5, VillageExtra1 = 6, VillageExtra2 = 7, CanyonLeftArea = 8,
     CanyonCenterLeftArea = 9, CanyonCenterRightArea = 10, CanyonRightArea = 11, CanyonFrontArea = 12)
ENUM(DecorationItemId, None = 0, VillageCentral = 1, VillageCraft = 2, VillageHarbor = 3, VillageLeftShore = 4,
     VillageRightShore = 5, CanyonLeftCave = 6, CanyonHelicopterPad = 7, CanyonWaterfall = 8, CanyonRightCave = 9,
     CanyonWater = 10)
