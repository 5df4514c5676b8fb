#pragma once
#include "runtime/object/Enum.h"

// What is fetched from the net together.
ENUM(AssetBundleType, AUTUMN = 0, WINTER = 1, SPRING = 2, DESERT = 3, PLAYER = 4, NONE = 5, NEWSEASON = 6, EVENT = 7,
     TANKMODE_SUMMER = 8, TANKMODE_PLAYER = 9)
