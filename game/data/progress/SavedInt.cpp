/*
 * Reads whole numbers from the saved store, writing the default first where a key is missing, and
 * runs single restore steps so that a failing one is reported and doesn't stop the rest.
 */
#include "game/data/progress/SavedInt.h"

#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

std::optional<int> TryLoadSavedInt(const std::string& key, int byDefault, const std::string& complaint) {
  if (!Saved::Has(key)) Saved::SetInt(key, byDefault);
  // The store answers for a value of another type with whatever it is offered.
  int value = Saved::GetInt(key, 0);
  // Two reads with different fallbacks: a stored 7 gives 7 both times, but a value of another type
  // gives 0 and then 1. A single read couldn't tell it from a real 0.
  if (value == Saved::GetInt(key, 1)) return value;
  if (!complaint.empty()) GameMessages::SendMessage(complaint, false, true);
  return std::nullopt;
}

int LoadSavedInt(const std::string& key, int byDefault, const std::string& complaint) {
  return TryLoadSavedInt(key, byDefault, complaint).value_or(byDefault);
}

// Only exceptions derived from std::exception end here; others pass on to the caller.
void RestoreValue(const std::string& complaint, const std::function<void()>& step) {
  try {
    step();
  } catch (const std::exception&) {
    if (!complaint.empty()) GameMessages::SendMessage(complaint, false, true);
  }
}
