/*
 * Decides whether every level in a paywall's range has non-zero statistics; a range with min above
 * max passes.
 */
#include "game/monetisation/offers/PaywallData.h"

#include "game/data/progress/DataManager.h"

bool Logic::IAP::PaywallData::AreLevelsCompleted() const {
  for (int level = minLevelToCheck; level <= maxLevelToCheck; level++)
    if (Global::DataManager::instance->GetLevelStatistics(level) == 0) return false;
  return true;
}
