/*
 * Counts how often each offer was proposed, fed by the TankPackProposed event. One observer keeps
 * its counts through Saved, the other in a map that lives as long as it does.
 */
#include "game/monetisation/tankpacks/rules/PropositionObservers.h"

#include "game/core/events/EventManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::IAP::TankPacks::Observers {

void TotalPropositionsCount::Initialize() {
  EventManager::TankPackProposed.Add(Ref(this), [this](const EventManager::TankPackProposedEventArgs& shown) {
    // Uses the same joined name as the reading below. Changing the prefix or the order would cut
    // off counts already saved.
    Saved::SetInt(savePrefix + shown.Key + shown.SubKey, GetPropositionsCount(shown.Key, shown.SubKey) + 1);
  });
}

int TotalPropositionsCount::GetPropositionsCount(const std::string& key, const std::string& subKey) const {
  return Saved::GetInt(savePrefix + key + subKey);
}

void OneSessionPropositionsCount::Initialize() {
  // A missing entry starts at zero, so the first showing makes it 1.
  EventManager::TankPackProposed.Add(
      Ref(this), [this](const EventManager::TankPackProposedEventArgs& shown) { count[shown.Key + shown.SubKey]++; });
}

int OneSessionPropositionsCount::GetPropositionsCount(const std::string& key, const std::string& subKey) const {
  // A lookup with [] would add an entry and can't be used in a const method. An offer not shown
  // yet counts as 0.
  auto found = count.find(key + subKey);
  return found == count.end() ? 0 : found->second;
}

}  // namespace Logic::IAP::TankPacks::Observers
