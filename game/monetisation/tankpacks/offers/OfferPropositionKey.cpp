/*
 * Reports a showing under the key and the sub key of that moment.
 */
#include "game/monetisation/tankpacks/offers/OfferPropositionKey.h"

#include "game/core/events/EventManager.h"

void Logic::IAP::TankPacks::OfferPropositionKey::PropositionShown() const {
  EventManager::TankPackProposed({Key(), SubKey()});
}
