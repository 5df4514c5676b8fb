/*
 * Numbers the currencies explicitly, so reordering the names leaves their values unchanged.
 */
#pragma once
#include "runtime/object/Enum.h"

namespace Model {
ENUM(CurrencyType, None = 0, Gold = 1, Jewel = 2)
}
