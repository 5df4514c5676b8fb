/*
 * Logs at most one complaint about an offer's product: a missing purchase type hides a missing
 * initial price.
 */
#include "game/monetisation/offers/PaidOfferData.h"

#include "game/core/util/Logger.h"
#include "game/data/records/PurchaseType.h"

void Logic::IAP::PaidOfferData::ValidateProduct(const std::string& kind) const {
  if (purchaseType == PurchaseType::NONE)
    Dev::Logger::LogError("Id not setted for '" + Name() + "' " + kind + " item");
  else if (initialPrice.empty())
    Dev::Logger::LogError("Initial price not setted");
}
