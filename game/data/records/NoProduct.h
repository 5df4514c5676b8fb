#pragma once
#include "runtime/object/Enum.h"

ENUM_AHEAD(PurchaseType)

// Stands in the records of what is never sold for real money. It is that enumeration's NONE.
inline constexpr PurchaseType noProduct{10000};
