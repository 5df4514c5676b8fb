#pragma once
#include "runtime/object/Enum.h"

// Ties a cell of the currency shop to the record of what it sells.
ENUM(BankId, None = 0, Gold1 = 10, Gold2, Gold3, Gold4, Gold5, Gold6, Jewel1 = 30, Jewel2, Jewel3, Jewel4, Jewel5,
     Jewel6, NoAds = 50, DoubleCoins, AdGold, PrizeGold)
