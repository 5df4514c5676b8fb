/*
 * Puts a figure or a text into a pattern taken from the language's own texts.
 */
#include "game/core/text/Wording.h"

#include "game/core/text/LocalizationManager.h"
#include "runtime/text/Format.h"

std::string Wording::Percent(std::string figure) {
  // Both "40" and "40%" go in as "40".
  if (figure.ends_with('%')) figure.pop_back();
  return Format(LocalizationManager::GetTextByKey("Percent"), figure);
}

std::string Wording::Label(const std::string& key) {
  return Format(LocalizationManager::GetTextByKey("Label"), LocalizationManager::GetTextByKey(key));
}
