/*
 * Checks a special pack's own reward list, logs an empty or overlong one, and validates each entry
 * either way.
 */
#include "game/monetisation/offers/SpecialPackIAPData.h"

#include "game/core/util/Logger.h"

void Logic::IAP::SpecialPackIAPData::ValidateItem(bool extended) {
  if (prizeItems.empty())
    Dev::Logger::LogError("There is no items in " + Name() + " data");
  else if (std::ssize(prizeItems) > RecommendedItemsCount())
    Dev::Logger::LogError("Too much items in " + Name() + " data");
  for (SpecialPackIAPItem& entry : prizeItems) entry.item.Validate();
  if (extended) ValidateProduct("special pack");
}
