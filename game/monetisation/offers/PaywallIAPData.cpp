/*
 * Checks a paywall pack's contents and writes what is amiss to the log, without throwing anything
 * itself.
 */
#include "game/monetisation/offers/PaywallIAPData.h"

#include "game/core/util/Logger.h"

void Logic::IAP::PaywallIAPData::ValidateItem(bool extended) {
  constexpr int mostItems = 4;
  // At most one complaint about the count: five items in a OneItem window log the window type
  // only.
  if (itemList.empty())
    Dev::Logger::LogError("There is no items in " + Name() + " data");
  else if (Count() > 1 && windowType == PaywallDataWindowType::OneItem)
    Dev::Logger::LogError("Item count extend window type in " + Name() + " data");
  else if (Count() > mostItems)
    Dev::Logger::LogError("Too much items in " + Name() + " data");
  for (GamePrizeRewardItem& item : itemList) item.Validate();
  if (extended) ValidateProduct("paywall");
}
