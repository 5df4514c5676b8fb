/*
 * Limits an offer to one showing on each listed level, by a saved key for each offer and level.
 */
#include "game/monetisation/offers/PaywallAdIAPData.h"

#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::IAP {

bool PaywallAdIAPData::CanBeShownInLevel(int level) const {
  return canBeShownInLevel && std::ranges::count(levelsToBeShown, level) > 0 && !Saved::Has(ShownKey(level));
}

void PaywallAdIAPData::ShownInLevel(int level) const {
  // A level that doesn't qualify, or was marked before, writes nothing.
  if (CanBeShownInLevel(level)) Saved::SetInt(ShownKey(level), 1);
}

std::string PaywallAdIAPData::ShownKey(int level) const {
  return FormatFixed("{0}_{1}_Shown", ToText(purchaseType), level);
}

}  // namespace Logic::IAP
