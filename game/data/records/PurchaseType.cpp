/*
 * Expands ENUM_NAMES for the purchase types and checks at compile time that noProduct still equals
 * NONE.
 */
#include "game/data/records/PurchaseType.h"

#include "game/data/records/NoProduct.h"

ENUM_NAMES(PurchaseType)

static_assert(noProduct == PurchaseType::NONE);
