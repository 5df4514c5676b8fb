#include "game/data/records/level/BonusLevelData.h"
