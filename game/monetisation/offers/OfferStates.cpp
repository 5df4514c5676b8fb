/*
 * Keeps a list of numbers in memory and writes each change straight to storage.
 */
#include "game/monetisation/offers/OfferStates.h"

#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

namespace Logic::IAP {

void OfferStates::Read(int count, const std::string& complaint, bool isWarning) {
  states.assign(count, 0);
  for (int index = 0; index < count; index++) {
    std::string key = keyPrefix + std::to_string(index);
    states[index] = Saved::GetInt(key, 0);
    // Reads again with another default: a real number comes out the same twice, while a fallback
    // gives 0 and then 1.
    bool isNumber = states[index] == Saved::GetInt(key, 1);
    if (Saved::Has(key) && !isNumber) GameMessages::SendMessage(complaint + key + " is no number", isWarning, false);
  }
}

void OfferStates::Set(int index, int state) {
  states.at(index) = state;
  Saved::SetInt(keyPrefix + std::to_string(index), state);
}

}  // namespace Logic::IAP
